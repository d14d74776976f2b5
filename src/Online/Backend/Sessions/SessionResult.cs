namespace Brevix;

public enum SessionResult { WIN, LOSS, TIE }
