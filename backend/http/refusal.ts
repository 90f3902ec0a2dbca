/** An answer that the client gets instead of what it asked for. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly codeError = '',
  ) {
    super(message);
  }

  get body() {
    return { error: { code: this.status, codeError: this.codeError, message: this.message } };
  }
}

export const refuse = (message: string, codeError?: string): never => {
  throw new Refusal(400, message, codeError);
};

export const notFound = (message = 'Không tìm thấy dữ liệu'): never => {
  throw new Refusal(404, message);
};
