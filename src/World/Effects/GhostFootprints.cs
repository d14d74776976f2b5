namespace Kestrova.World;

/// <summary>The footprints that a ghost leaves behind. The ghost itself is invisible until the player has found it.</summary>
public sealed class GhostFootprints : Effect
{
    const int MaxFootprints = 10;

    /// <summary>Metres from one footprint to the next.</summary>
    const float Stride = 0.85f;

    /// <summary>Seconds until the wind has filled a footprint.</summary>
    const float FootprintDuration = 8;

    /// <summary>Metres from the line along which the ghost walks.</summary>
    const float SideDistance = 0.16f;

    static readonly Vector3 shade = new(0.11f, 0.14f, 0.2f);

    readonly (Vector3 Place, float Time)[] footprints = new (Vector3, float)[MaxFootprints];
    Model[] models = [];
    Vector3 last;
    int next;

    protected override void OnCreated() => models = [.. Owner.GetAllBelow<Model>(inactiveToo: true)];

    protected override void OnFrame()
    {
        var isHidden = Get<IStealth>() is { Enabled: true } && Get<HealthScript>() is { m_Dead: false };
        foreach (var model in models)
            model.On = !isHidden;

        if (Vector3.Distance(last, Position) < Stride)
            return;

        last = Position;
        footprints[next] = (last + Owner.Left * (next % 2 == 0 ? SideDistance : -SideDistance), Time.Now);
        next = (next + 1) % MaxFootprints;
    }

    public override void Draw(Particles particles, float age)
    {
        foreach (var (position, time) in footprints)
        {
            var footprintAge = Time.Now - time;
            if (time > 0 && footprintAge < FootprintDuration)
                particles.Speck(position + new Vector3(0, 0.06f, 0), 0.2f, shade, 0.85f * (1 - footprintAge / FootprintDuration));
        }
    }
}
