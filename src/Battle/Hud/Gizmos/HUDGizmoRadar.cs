namespace Kestrova;

/// <summary>Shows the units around the point that the player looks at. What is ahead is at the top. The letters of the compass glow by turns.</summary>
public sealed class HUDGizmoRadar : Component
{
    const float UpdateInterval = 0.25f;
    const float RimRadius = 78;

    /// <summary>Metres to the rim, as a share of what the player can reach.</summary>
    const float RangeFactor = 1.5f;

    /// <summary>The letters of the compass: north, east, south and west.</summary>
    readonly Text[] Dial = new Text[4];

    readonly List<Blip> blips = [];
    RadarDial radarDial = null!;

    static Random RandomSource => Game.Current.Random;

    protected override void OnCreated()
    {
        Owner.Get<Rectangle>()!.IsNeverMirrored = true;
        radarDial = Owner.Add<RadarDial>();
        foreach (var (i, letter) in new[] { "Label_North", "Label_East", "Label_South", "Label_West" }.Index())
            Dial[i] = Owner.Text(letter, Font.Small);

        Listen(MessageManagerScript.MissionEndEventList, _ => StopTask(nameof(UpdateGizmoRadar)));   // only the letters stop
        Every(UpdateInterval, ShowUnits);
    }

    protected override void OnEnabled()
    {
        StopTask(nameof(UpdateGizmoRadar));
        StartTask(UpdateGizmoRadar());
    }

    protected override void OnDisabled() => StopTask(nameof(UpdateGizmoRadar));

    /// <summary>Lets the letters of the compass flicker: one shines, the others are dim.</summary>
    Steps UpdateGizmoRadar()
    {
        yield return NextFrame;
        var pause = RandomSource.Next(1, 4);
        while (true)
        {
            var lit = RandomSource.Next(Dial.Length);
            for (var i = 0; i < Dial.Length; i++)
                Dial[i].Colour = Look.PrimaryText.Alpha(i == lit ? 1 : 0.25f + 0.4f * RandomSource.NextSingle());

            yield return Seconds(pause);
        }
    }

    protected override void OnFrame()
    {
        var heading = CanvasHUDGizmos.Heading;
        for (var i = 0; i < Dial.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((i * 90 - heading) * MathF.PI / 180);
            Dial[i].Owner.LocalPosition = new(RimRadius * sin, -RimRadius * cos, 0);
        }
    }

    void ShowUnits()
    {
        if (PlayerRudidControllerScript.Instance is not { } drone || CanvasHUDMain.Instance is not { } hud)
            return;

        var (sin, cos) = MathF.SinCos(CanvasHUDGizmos.Heading * MathF.PI / 180);
        var middle = drone.m_DesiredCameraTargetPos;
        var reach = drone.m_CameraConstraintRadius * RangeFactor;
        blips.Clear();
        foreach (var marker in hud.Marks)
            if (marker is { IsKnown: true, m_3dUnitRef: { } unit })
            {
                var east = (unit.Position.X - middle.X) / reach;
                var south = (unit.Position.Z - middle.Z) / reach;
                var position = new Vector2(east * cos + south * sin, south * cos - east * sin);
                blips.Add(new(marker.Side, Vector2.Round(position * RimRadius) / RimRadius));   // rounded, so that the dial is painted anew only for visible moves
            }

        radarDial.Show(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(blips));
    }
}
