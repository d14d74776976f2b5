namespace Kestrova.World;

/// The player's drone. He never sees it, but through it.
[Templates]
static class Drone
{
    const float Lens = 5;

    static readonly Template template = new("Rudid/PlayerRudid_Prefab", drone =>
    {
        (drone.Tag, drone.Layer) = ("Zuvez", (int)LayerType.Zuvez);
        drone.Add<HealthScript>(health => health.m_KeepActiveOnDead = true);   // it carries the camera
        drone.Add<PlayerRudidControllerScript>();
        drone.Child("Camera", build: eye =>
        {
            eye.Add<Camera>(camera => camera.FieldOfView = Lens);
            eye.Add<LookAtScript>();
        });
    });
}
