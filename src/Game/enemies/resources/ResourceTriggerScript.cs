namespace Kestrova;

/// A place where a soldier gathers something.
public sealed class ResourceTriggerScript : Component;
