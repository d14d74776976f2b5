namespace Kestrova.World;

/// The names of all clips that people have.
public static class Clips
{
    /// With a weapon in both hands.
    public const string
        Idle = "Idle", Walk = "Walk", Run = "Run",
        Aim = "Aim", AimWalk = "AimWalk", AimRun = "AimRun", Kneel = "Kneel", Shoulder = "Shoulder",
        Throw = "Throw", Alert = "Alert", LookAround = "LookAround";

    /// From the chest up, over any of the above that stands or moves.
    public const string Fire = "Fire", Reload = "Reload";

    public const string
        HitLeft = "HitLeft", HitRight = "HitRight", Stumble = "Stumble",
        FallBack = "FallBack", FallForward = "FallForward", FallSideways = "FallSideways", Blown = "Blown",
        Wounded = "Wounded", Limp = "Limp", PanicRun = "PanicRun", PanicDuck = "PanicDuck";

    /// With free hands, at work, or with a crate.
    public const string
        Stand = "Stand", Stroll = "Stroll", Jog = "Jog", CarryWalk = "CarryWalk", CarryRun = "CarryRun",
        WorkStart = "WorkStart", Work = "Work", WorkEnd = "WorkEnd", PutDown = "PutDown";

    /// The infected.
    public const string
        Sway = "Sway", Lurch = "Lurch", Hobble = "Hobble", Sprint = "Sprint", Claw = "Claw", Turn = "Turn",
        SmashStart = "SmashStart", Smash = "Smash", SmashEnd = "SmashEnd";
}
