namespace Kestrova;

/// A drone's health as a bar and a percentage.
public sealed class HealthLine : Component
{
    const float FillTime = 1.5f;

    internal Bar bar = null!;
    internal Text percent = null!;

    /// 0 to 1.
    public float Share
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            (bar.Value, percent.Value) = (field, $"{(int)(field * 100)}%");
        }
    }

    /// Runs up to full health, when a repair is paid.
    public Steps Fill()
    {
        while (Share < 1)
        {
            Share += Time.RealDelta / FillTime;
            yield return NextFrame;
        }
    }
}

static class HealthLineView
{
    public static HealthLine HealthLine(this SceneObject o)
    {
        var line = o.Row(14);
        var (bar, percent) = (line.Bar(BarKind.Health, 0).Grow(), line.Text("0%", Font.Value).Named("Health"));
        return line.Add<HealthLine>(h => (h.bar, h.percent) = (bar, percent));
    }

    /// Beside a picture of the drone; what is added to the given column stands below.
    public static SceneObject DroneHealth(this SceneObject o, RudidStaticData? drone, out HealthLine health)
    {
        var row = o.Row(28);
        var picture = row.Box("Picture").Size(180, 130);
        if (drone != null && Resources.Picture($"RudidThumbnails/{drone.TextureName}") != null)
            picture.Picture($"RudidThumbnails/{drone.TextureName}").Fill();
        else
            picture.Icon("drone", 112, Look.Text);

        var column = row.Column(14).Grow();
        column.Text(string.Format(LocalizationPlatform.GetTranslatedText("Label_healthRepairHeading"),
            LocalizationPlatform.GetTranslatedText(drone?.nameKey ?? "")));
        health = column.HealthLine();
        return column;
    }
}
