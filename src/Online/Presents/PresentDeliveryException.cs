namespace Kestrova;

public sealed class PresentDeliveryException(string message) : Exception(message);
