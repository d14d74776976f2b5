/*
 * Gives tests a flying drone with chosen weapons, a camera and flat ground to look at. The
 * constructor registers the test templates, builds the scene, lets the caller adjust the drone and
 * then adds the weapon and drone controllers. The helpers convert between places in the world and
 * in the window, so that a test can touch what the player would see. Disposing of a Flight
 * disposes of its skirmish.
 */
namespace Kestrova.Tests;

/// <summary>A drone high above an empty field. The player looks down on the field's middle.</summary>
sealed class Flight : IDisposable
{
    const float Height = 400;

    public readonly Skirmish Field;
    public readonly PlayerRudidControllerScript Drone;

    public Game Game => Field.Game;

    public Flight(WeaponType[] weapons, Action<SceneObject>? configureDrone = null)
    {
        Template.Register(typeof(TestWeapons).Assembly);
        Field = Skirmish.Endless();
        new SceneObject("Pool") { Tag = "ObjectPool" }.Add<PoolManagerScript>();
        // The box is 2 thick and centred at -1, which puts its top at height 0, the plane that
        // GetGroundPosition assumes.
        new SceneObject("Ground") { Layer = Layers.IndexOf("Ground") }.Add<BoxCollider>(box =>
            { box.Size = new(2000, 2, 2000); box.Centre = new(0, -1, 0); });
        var drone = Field.Drone;
        var target = new SceneObject("LookAt");
        // As far back as it is high, so the camera looks down at 45 degrees from about 566 units
        // away.
        drone.Position = new(0, Height, -Height);
        var eye = drone.Child("Camera", build: o =>
        {
            o.Add<Camera>(camera => camera.FieldOfView = 5);
            o.Add<LookAtScript>(look => look.m_LookTargetRef = target);
            foreach (var point in new[] { "Raycaster", "LowerCenter", "LeftWing", "RightWing" })
                o.Child(point);
        });
        // Runs once the camera exists but before the controllers are added, and before the Drone
        // field is set.
        configureDrone?.Invoke(drone);
        drone.Add<PlayerWeaponControllerScript>(w => w.flareTemplate = TestWeapons.Flares);
        Drone = drone.Add<PlayerRudidControllerScript>(controller =>
        {
            controller.m_WeaponLoadout = weapons;
            controller.m_CameraRef = eye;
            controller.m_CameraTargetRef = target;
            controller.m_AnchorRef = new("Anchor");
        });
        Game.Run(0.2f);
    }

    /// <summary>The point of the window where a thing is seen.</summary>
    public Vector3 GetWindowPosition(SceneObject thing) => Drone.Owner.GetBelow<Camera>()!.ToScreen(thing.Position) with { Z = 0 };

    /// <summary>The point on the ground that the player sees at this point of the window.</summary>
    public Vector3 GetGroundPosition(Vector2 windowPosition)
    {
        // Follows the ray to height 0. From (0, 400, -400) along (0, -0.707, 0.707) the quotient
        // is about -566, which leads to the origin. The ray must point downwards: a level one
        // would divide by zero.
        var (eye, direction) = Drone.Owner.GetBelow<Camera>()!.ToRay(windowPosition);
        return eye - direction * (eye.Y / direction.Y);
    }

    public void Touch(SceneObject thing)
    {
        MessageManagerScript.InputTouchEvent(0, GetWindowPosition(thing));
        MessageManagerScript.InputTouchEndEvent(0, default);
    }

    public void Dispose() => Field.Dispose();
}
