namespace Kestrova.World;

/// Everything that people can do, with its length in seconds.
public static class People
{
    public static readonly PoseSheet Poses = Make();

    static PoseSheet Make()
    {
        var sheet = new SheetBuilder();
        Armed(sheet);
        Hurt(sheet);
        Unarmed(sheet);
        Infected(sheet);
        string[] armed = [Clips.Idle, Clips.Walk, Clips.Run, Clips.Aim, Clips.AimWalk, Clips.AimRun, Clips.Kneel];
        sheet.Above(Clips.Fire, .16f, steps: 3, Actions.Fire, armed);
        sheet.Above(Clips.Reload, 1.6f, steps: 10, Actions.Reload, armed);
        return sheet.Done();
    }

    static void Armed(SheetBuilder sheet)
    {
        sheet.Loop(Clips.Idle, 3.2f, at => Actions.Breathe(Stances.Ready, at), steps: 8);
        sheet.Loop(Clips.Walk, 1.15f, Gaits.Walk);
        sheet.Loop(Clips.Run, .72f, Gaits.Run);
        sheet.Still(Clips.Aim, Stances.Aim);
        sheet.Loop(Clips.AimWalk, 1.15f, at => Gaits.Walk(at).With(Stances.Aim));
        sheet.Loop(Clips.AimRun, .72f, at => Gaits.Run(at).With(Stances.Aim));
        sheet.Still(Clips.Kneel, Stances.Kneel);
        sheet.Still(Clips.Shoulder, Stances.Shoulder);
        sheet.Once(Clips.Throw, 1.2f, Actions.Throw);
        sheet.Once(Clips.Alert, 1.8f, Actions.Alert);
        sheet.Once(Clips.LookAround, 2.4f, Actions.LookAround);
    }

    static void Hurt(SheetBuilder sheet)
    {
        sheet.Once(Clips.HitLeft, .45f, at => Actions.Hit(at, 1));
        sheet.Once(Clips.HitRight, .45f, at => Actions.Hit(at, -1));
        sheet.Once(Clips.Stumble, .7f, Actions.Stumble);
        sheet.Once(Clips.FallBack, 1, Falls.Backwards);
        sheet.Once(Clips.FallForward, 1.1f, Falls.Forwards);
        sheet.Once(Clips.FallSideways, 1, Falls.Sideways);
        sheet.Once(Clips.Blown, 1.2f, Falls.Blown);
        sheet.Loop(Clips.Wounded, 2.6f, Actions.Wounded, steps: 12);
        sheet.Loop(Clips.Limp, 1.4f, Gaits.Limp);
        sheet.Loop(Clips.PanicRun, .64f, Gaits.Panic);
        sheet.Loop(Clips.PanicDuck, .68f, Gaits.Duck);
    }

    static void Unarmed(SheetBuilder sheet)
    {
        sheet.Loop(Clips.Stand, 3.4f, at => Actions.Breathe(Stances.Stand, at), steps: 8);
        sheet.Loop(Clips.Stroll, 1.1f, Gaits.Stroll);
        sheet.Loop(Clips.Jog, .74f, Gaits.Jog);
        sheet.Loop(Clips.CarryWalk, 1.2f, Gaits.CarryWalk);
        sheet.Loop(Clips.CarryRun, .8f, Gaits.CarryRun);
        sheet.Once(Clips.WorkStart, .7f, at => Pose.Through(at, (0, Stances.Stand), (1, Stances.Crouch)));
        sheet.Loop(Clips.Work, 1.3f, Actions.Work);
        sheet.Once(Clips.WorkEnd, .7f, at => Pose.Through(at, (0, Stances.Crouch), (1, Stances.Stand)));
        sheet.Once(Clips.PutDown, 1.1f, at =>
            Pose.Through(at, (0, Gaits.CarryWalk(0)), (.6f, Stances.Crouch), (1, Stances.Stand)));
    }

    static void Infected(SheetBuilder sheet)
    {
        sheet.Loop(Clips.Sway, 3.6f, Actions.Sway, steps: 12);
        sheet.Loop(Clips.Lurch, 1.5f, Gaits.Lurch);
        sheet.Loop(Clips.Hobble, 1.8f, Gaits.Hobble);
        sheet.Loop(Clips.Sprint, .6f, Gaits.Sprint);
        sheet.Loop(Clips.Claw, .9f, Actions.Claw);
        sheet.Once(Clips.Turn, 4, Actions.Turn);
        sheet.Once(Clips.SmashStart, .6f, at => Pose.Through(at, (0, Actions.Sway(0)), (1, Actions.Smash(0))));
        sheet.Loop(Clips.Smash, .9f, Actions.Smash);
        sheet.Once(Clips.SmashEnd, .6f, at => Pose.Through(at, (0, Actions.Smash(0)), (1, Actions.Sway(0))));
    }
}
