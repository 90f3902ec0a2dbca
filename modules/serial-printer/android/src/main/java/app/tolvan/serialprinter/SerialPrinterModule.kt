package app.tolvan.serialprinter

import android.annotation.SuppressLint
import android.bluetooth.BluetoothManager
import android.bluetooth.BluetoothSocket
import android.content.Context
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.util.UUID

/** What every device offers that stands for a serial cable. */
private val SERIAL_PORT = UUID.fromString("00001101-0000-1000-8000-00805F9B34FB")

private class NoPrinterException : CodedException("No printer is connected")

/** The serial link to one paired printer. The app asks for the permissions before it calls. */
class SerialPrinterModule : Module() {
  private var socket: BluetoothSocket? = null

  @SuppressLint("MissingPermission")
  private fun open(address: String) {
    close()
    val context = appContext.reactContext ?: throw NoPrinterException()
    val adapter = (context.getSystemService(Context.BLUETOOTH_SERVICE) as BluetoothManager).adapter
    val next = adapter.getRemoteDevice(address).createRfcommSocketToServiceRecord(SERIAL_PORT)
    try {
      next.connect()
    } catch (error: Exception) {
      next.close()
      throw error
    }
    socket = next
  }

  private fun write(bytes: ByteArray) {
    val output = socket?.outputStream ?: throw NoPrinterException()
    output.write(bytes)
    output.flush()
  }

  private fun close() {
    socket?.close()
    socket = null
  }

  override fun definition() = ModuleDefinition {
    Name("SerialPrinter")

    AsyncFunction("open") { address: String -> open(address) }
    AsyncFunction("write") { bytes: ByteArray -> write(bytes) }
    AsyncFunction("close") { close() }

    OnDestroy { close() }
  }
}
