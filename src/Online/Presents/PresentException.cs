namespace Kestrova;

public sealed class PresentException(string message) : Exception(message);
