namespace Kestrova;

/// Sends a technician out of a van and takes him back.
public sealed class TechnicianControllerScript : Component
{
    public void onTechReturnToVan() { }
}
