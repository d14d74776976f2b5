namespace Kestrova;

/// <summary>The drone's instruments: its heading, its radio signal and its battery. The last two have no effect on the flight.</summary>
public sealed class CanvasHUDGizmos : Component
{
    const int SIGNAL_COUNT = 5;
    const int BATTERY_COUNT = 4;

    /// <summary>Windows higher than this share of their width have no room for radio and battery.</summary>
    const float MaxAspectRatio = 0.7f;

    /// <summary>Not a distance: the strength around which the signal wavers, enough that it never looks lost.</summary>
    const float distRudid = 250;

    /// <summary>By how much the signal wavers at most.</summary>
    const float SignalNoise = 100;

    /// <summary>The signal is divided by the difference between this and the battery's percentage, so that it weakens with the battery.</summary>
    const float EmptyBatteryDivisor = 150;

    const float LowBattery = 25;
    const float FullBattery = 75;

    HeadingTape heading = null!;
    SegmentedGauge signal = null!;
    SegmentedGauge battery = null!;
    Text textBattery = null!;
    float batteryPercent;

    /// <summary>Degrees from north to east. On the map north is at -Z, and east at +X.</summary>
    public static float Heading => CanvasHUDMain.PlayerCamera?.Owner.Forward is { } forward ? MathF.Atan2(forward.X, -forward.Z) * 180 / MathF.PI : 0;

    static float GetRandom(float from, float to) => from + (to - from) * Game.Current.Random.NextSingle();

    protected override void OnCreated()
    {
        heading = Owner.Box("Heading").Top(14).Add<HeadingTape>();
        Owner.Box("Tape").Top(14).Size(640, 60).KeepUnitMarksAway();
        var status = Owner.Row(10).Left(Look.HudMargin + 4).Bottom(6).Named("Status");
        AddCaption("Label_Signal");
        signal = AddGauge(SIGNAL_COUNT);
        status.Box().Width(12);
        AddCaption("Label_Battery");
        battery = AddGauge(BATTERY_COUNT);
        textBattery = AddCaption("").Named("Battery");
        status.Active = (float)Screen.Height / Screen.Width < MaxAspectRatio;
        batteryPercent = GetRandom(75, 100);

        Text AddCaption(string words)
        {
            var caption = status.Text(words, Font.Small);
            caption.IsOutlined = true;
            return caption;
        }

        SegmentedGauge AddGauge(int count) =>
            status.Box("Gauge").Size(count * 12, 14).Add<SegmentedGauge>(r => { r.Count = count; r.Colour = Look.PrimaryText; });
    }

    protected override void OnStarted()
    {
        UpdateSignal();
        UpdateBattery();
    }

    protected override void OnFrame() => heading.Heading = Heading;

    void UpdateSignal()
    {
        After(GetRandom(10, 20), UpdateSignal);
        var strength = (distRudid + GetRandom(-SignalNoise, SignalNoise)) / (EmptyBatteryDivisor - batteryPercent);
        signal.FilledCount = Math.Clamp((int)MathF.Ceiling(strength), 0, SIGNAL_COUNT);
    }

    void UpdateBattery()
    {
        After(GetRandom(5, 10), UpdateBattery);
        var used = GetRandom(0, 0.5f);
        if (MissionManagerScript.GetMissionState() == MissionState.InProgress)   // a briefing may be read for an hour
            batteryPercent = MathF.Max(1, batteryPercent - used);

        battery.FilledCount = (int)MathF.Ceiling(batteryPercent * BATTERY_COUNT / 100);
        battery.Colour = batteryPercent switch
        {
            < LowBattery => Look.Bad,
            < FullBattery => Look.Gold,
            _ => Look.Good,
        };
        textBattery.Value = Utility.FormatPercent((int)MathF.Ceiling(batteryPercent));
    }
}
