namespace Kestrova.World;

/// <summary>Everything that people can do, with its length in seconds.</summary>
public static class People
{
    public static readonly PoseSheet Poses = Make();

    static PoseSheet Make()
    {
        var sheet = new PoseSheetBuilder();
        AddArmedClips(sheet);
        AddHurtClips(sheet);
        AddUnarmedClips(sheet);
        AddInfectedClips(sheet);
        AddArrivalClips(sheet);
        string[] armedClips = [Clips.Idle, Clips.Walk, Clips.Run, Clips.Aim, Clips.AimWalk, Clips.AimRun, Clips.Kneel];
        sheet.AddUpperBody(Clips.Fire, 0.16f, steps: 3, Actions.Fire, armedClips);
        sheet.AddUpperBody(Clips.FireRocketLauncher, 0.3f, steps: 4, Actions.FireRocketLauncher, Clips.AimRocketLauncher, Clips.AimRocketLauncherWalk);
        sheet.AddUpperBody(Clips.Reload, 1.6f, steps: 10, Actions.Reload, armedClips);
        return sheet.Build();
    }

    static void AddArmedClips(PoseSheetBuilder sheet)
    {
        sheet.AddLoop(Clips.Idle, 3.2f, phase => Actions.Breathe(Stances.Ready, phase), steps: 8);
        sheet.AddLoop(Clips.Walk, 1, Gaits.Walk);
        sheet.AddLoop(Clips.Run, 0.86f, Gaits.Run);
        sheet.AddStill(Clips.Aim, Stances.Aim);
        sheet.AddLoop(Clips.AimWalk, 1, Gaits.AimWalk);
        sheet.AddLoop(Clips.AimRun, 0.86f, Gaits.AimRun);
        sheet.AddStill(Clips.Kneel, Stances.Kneel);
        sheet.AddLoop(Clips.Cover, 5, Actions.TakeCover, steps: 24);
        sheet.AddLoop(Clips.HandsUp, 3.4f, phase => Actions.Breathe(Stances.HandsUp, phase), steps: 8);
        sheet.AddStill(Clips.AimRocketLauncher, Stances.AimRocketLauncher);
        sheet.AddLoop(Clips.AimRocketLauncherWalk, 1, Gaits.AimRocketLauncherWalk);
        sheet.AddOnce(Clips.Throw, 1.2f, Actions.Throw);
        sheet.AddOnce(Clips.Alert, 1.8f, Actions.Alert);
        sheet.AddOnce(Clips.LookAround, 2.4f, Actions.LookAround);
    }

    static void AddHurtClips(PoseSheetBuilder sheet)
    {
        sheet.AddOnce(Clips.HitLeft, 0.45f, phase => Actions.Hit(phase, 1));
        sheet.AddOnce(Clips.HitRight, 0.45f, phase => Actions.Hit(phase, -1));
        sheet.AddOnce(Clips.Stumble, 0.7f, Actions.Stumble);
        sheet.AddOnce(Clips.FallBack, 1, Falls.Backwards);
        sheet.AddOnce(Clips.FallForward, 1.1f, Falls.Forwards);
        sheet.AddOnce(Clips.FallSideways, 1, Falls.Sideways);
        sheet.AddOnce(Clips.Crumple, 1.1f, Falls.Crumpled);
        sheet.AddOnce(Clips.Blown, 1.2f, Falls.Blown);
        sheet.AddLoop(Clips.Wounded, 2.6f, Actions.LieWounded, steps: 12);
        sheet.AddLoop(Clips.Limp, 1.4f, Gaits.Limp);
        sheet.AddLoop(Clips.PanicRun, 0.86f, Gaits.Panic);
        sheet.AddLoop(Clips.PanicDuck, 0.86f, Gaits.Duck);
        sheet.AddLoop(Clips.Flee, 0.8f, Gaits.Flee);
        sheet.AddOnce(Clips.Dive, 0.8f, Falls.Dive);
        sheet.AddLoop(Clips.Drag, 1, Rescue.Drag);
        sheet.AddLoop(Clips.Dragged, 1, Rescue.Dragged);
    }

    static void AddArrivalClips(PoseSheetBuilder sheet)
    {
        sheet.AddOnce(Clips.JumpOut, 1.3f, ClimbingOut.Jump);
        sheet.AddOnce(Clips.StepOut, 1.1f, ClimbingOut.StepOut);
    }

    static void AddUnarmedClips(PoseSheetBuilder sheet)
    {
        sheet.AddLoop(Clips.Stand, 3.4f, phase => Actions.Breathe(Stances.Stand, phase), steps: 8);
        sheet.AddLoop(Clips.Stroll, 1.05f, Gaits.Stroll);
        sheet.AddLoop(Clips.Jog, 0.86f, Gaits.Jog);
        sheet.AddLoop(Clips.CarryWalk, 0.9f, Gaits.CarryWalk);
        sheet.AddLoop(Clips.CarryRun, 0.8f, Gaits.CarryRun);
        sheet.AddOnce(Clips.WorkStart, 0.7f, phase => Pose.Interpolate(phase, (0, Stances.Stand), (1, Stances.Crouch)));
        sheet.AddLoop(Clips.Work, 1.3f, Actions.Work);
        sheet.AddOnce(Clips.WorkEnd, 0.7f, phase => Pose.Interpolate(phase, (0, Stances.Crouch), (1, Stances.Stand)));
        sheet.AddOnce(Clips.PutDown, 1.1f, phase =>
            Pose.Interpolate(phase, (0, Gaits.CarryWalk(0)), (0.6f, Stances.Crouch), (1, Stances.Stand)));
    }

    static void AddInfectedClips(PoseSheetBuilder sheet)
    {
        sheet.AddLoop(Clips.Sway, 3.6f, InfectedMoves.Sway, steps: 12);
        sheet.AddLoop(Clips.Lurch, 1.15f, InfectedMoves.Lurch);
        sheet.AddLoop(Clips.Hobble, 1.35f, InfectedMoves.Hobble);
        sheet.AddLoop(Clips.Sprint, 0.72f, InfectedMoves.Sprint);
        sheet.AddLoop(Clips.Claw, 0.9f, InfectedMoves.Claw);
        sheet.AddOnce(Clips.BecomeInfected, 4, InfectedMoves.BecomeInfected);
        sheet.AddOnce(Clips.SmashStart, 0.6f, phase => Pose.Interpolate(phase, (0, InfectedMoves.Sway(0)), (1, InfectedMoves.Smash(0))));
        sheet.AddLoop(Clips.Smash, 0.9f, InfectedMoves.Smash);
        sheet.AddOnce(Clips.SmashEnd, 0.6f, phase => Pose.Interpolate(phase, (0, InfectedMoves.Smash(0)), (1, InfectedMoves.Sway(0))));
    }
}
