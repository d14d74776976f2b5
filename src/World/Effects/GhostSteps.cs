namespace Kestrova.World;

/// <summary>The steps that a ghost leaves behind. The ghost itself is invisible until the player's ring has found it.</summary>
public sealed class GhostSteps : Effect
{
    const int MaxSteps = 10;

    /// <summary>Metres from step to step.</summary>
    const float Stride = 0.85f;

    /// <summary>Seconds until the wind has filled a step.</summary>
    const float StepDuration = 8;

    /// <summary>Metres from the middle of the way.</summary>
    const float SideDistance = 0.16f;

    static readonly Vector3 shade = new(0.11f, 0.14f, 0.2f);

    readonly (Vector3 Place, float Time)[] steps = new (Vector3, float)[MaxSteps];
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
        steps[next] = (last + Owner.Left * (next % 2 == 0 ? SideDistance : -SideDistance), Time.Now);
        next = (next + 1) % MaxSteps;
    }

    public override void Draw(Particles particles, float age)
    {
        foreach (var (position, time) in steps)
        {
            var stepAge = Time.Now - time;
            if (time > 0 && stepAge < StepDuration)
                particles.Speck(position + new Vector3(0, 0.06f, 0), 0.2f, shade, 0.85f * (1 - stepAge / StepDuration));
        }
    }
}
