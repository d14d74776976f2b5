namespace Kestrova.World;

/// <summary>The names of all clips that people have.</summary>
public static class Clips
{
    /// <summary>With a weapon in both hands.</summary>
    public const string
        Idle = "Idle", Walk = "Walk", Run = "Run",
        Aim = "Aim", AimWalk = "AimWalk", AimRun = "AimRun", Kneel = "Kneel",
        Shoulder = "Shoulder", ShoulderWalk = "ShoulderWalk",
        HandsUp = "HandsUp", Throw = "Throw", Alert = "Alert", LookAround = "LookAround";

    /// <summary>Behind something that stops shots: waits there. Kneel fires over it.</summary>
    public const string Cover = "Cover";

    /// <summary>From the chest up, over any of the above that stands or moves. The second is for tubes on shoulders.</summary>
    public const string Fire = "Fire", FireTube = "FireTube", Reload = "Reload";

    /// <summary>Down from a truck or out of a hatch, and out of a door. Both end where the person stands; they begin 1 m behind.</summary>
    public const string JumpOut = "JumpOut", StepOut = "StepOut";

    /// <summary>For two on the same spot: the first walks and drags the second, who is wounded.</summary>
    public const string Drag = "Drag", Dragged = "Dragged";

    public const string HitLeft = "HitLeft";
    public const string HitRight = "HitRight";
    public const string Stumble = "Stumble";
    public const string FallBack = "FallBack";
    public const string FallForward = "FallForward";
    public const string FallSideways = "FallSideways";
    public const string Crumple = "Crumple";
    public const string Blown = "Blown";
    public const string Wounded = "Wounded";
    public const string Limp = "Limp";
    public const string PanicRun = "PanicRun";
    public const string PanicDuck = "PanicDuck";
    public const string Flee = "Flee";
    public const string Dive = "Dive";

    /// <summary>With free hands, at work, or with a crate.</summary>
    public const string
        Stand = "Stand", Stroll = "Stroll", Jog = "Jog", CarryWalk = "CarryWalk", CarryRun = "CarryRun",
        WorkStart = "WorkStart", Work = "Work", WorkEnd = "WorkEnd", PutDown = "PutDown";

    /// <summary>The infected.</summary>
    public const string
        Sway = "Sway", Lurch = "Lurch", Hobble = "Hobble", Sprint = "Sprint", Claw = "Claw", Turn = "Turn",
        SmashStart = "SmashStart", Smash = "Smash", SmashEnd = "SmashEnd";
}
