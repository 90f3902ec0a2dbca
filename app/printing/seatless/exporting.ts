import { makeAutoObservable, runInAction } from 'mobx';
import { useEffect, useState } from 'react';
import { elapsed } from '@/core/dates';
import { downloadBatch, readProgress, type BatchProgress } from '@/data/documents';
import type { ETicketForm } from '@/domain/company';
import type { Batch } from '@/domain/documents';

const PAUSE = 1500;
const LONGEST = 120_000;

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

type Step = 'none' | 'running' | 'stopped' | 'done';

/** Follows a batch of e-tickets until each is issued or refused, and fetches its papers. */
export class Exporting {
  step: Step = 'none';
  size = 0;
  progress: BatchProgress = { succeeded: 0, failed: 0 };
  /** All are done, but there are no papers to print. */
  isWithoutPapers = false;
  /** Until its papers have come. */
  private batch: Batch | undefined;
  private formId: ETicketForm['id'] | undefined;
  private isLeft = false;

  /** `onEnd` hears of each end, with the papers if there are any. */
  constructor(private readonly onEnd: (pdf?: string) => void) {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  get finished() {
    return this.progress.succeeded + this.progress.failed;
  }

  enter() {
    this.isLeft = false;
  }
  leave() {
    this.isLeft = true;
  }
  close() {
    if (this.step !== 'running') this.step = 'none';
  }

  /** The batch that was given up, if it is what is wanted now: nobody has its e-tickets, and they are issued for good. */
  givenUp(formId: ETicketForm['id'], size: number): Batch | undefined {
    const { batch, progress } = this;
    return batch?.size === size && this.formId === formId && progress.failed < size ? batch : undefined;
  }

  start(batch: Batch, formId: ETicketForm['id']) {
    this.batch = batch;
    this.formId = formId;
    this.size = batch.size;
    this.progress = { succeeded: 0, failed: 0 };
    return this.goOn();
  }

  /** Also after it ended early: with the same batch, so that nothing is issued twice. */
  async goOn() {
    const { batch } = this;
    if (!batch || this.step === 'running') return;
    this.step = 'running';
    this.isWithoutPapers = false;
    const isComplete = await this.follow(batch);
    if (this.isLeft) return;
    if (!isComplete) {
      this.stop('stopped');
      return;
    }
    const pdf = await downloadBatch(batch.id);
    if (this.isLeft) return;
    this.stop(pdf ? 'none' : 'done', pdf);
  }

  private async follow({ id, size }: Batch): Promise<boolean> {
    const end = elapsed() + LONGEST;
    while (!this.isLeft && elapsed() < end) {
      const reply = await readProgress(id);
      if (!reply.ok || reply.data.succeeded + reply.data.failed > size) return false;
      runInAction(() => (this.progress = reply.data));
      if (this.finished === size) return true;
      await wait(PAUSE);
    }
    return false;
  }

  private stop(step: Step, pdf?: string) {
    this.step = step;
    this.isWithoutPapers = step === 'done';
    if (pdf) this.batch = undefined;
    this.onEnd(pdf);
  }
}

/** It ends with its screen. */
export function useExporting(onEnd: (pdf?: string) => void): Exporting {
  const [exporting] = useState(() => new Exporting(onEnd));
  useEffect(() => {
    exporting.enter();
    return exporting.leave;
  }, [exporting]);
  return exporting;
}
