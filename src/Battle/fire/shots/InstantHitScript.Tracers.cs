/*
 * Keeps a fixed set of lights, made once and reused. Each shot takes an idle one, and OnFrame
 * moves the lit ones and puts them out. A light's Active flag is what tells whether it is free.
 * Once none is lit, the shot's own object goes idle too.
 */
namespace Kestrova;

/// <summary>The lines of light that show where shots go, though these strike at once.</summary>
public sealed partial class InstantHitScript
{
    const float Burns = 0.25f;

    sealed class Tracer(SceneObject light)
    {
        public readonly SceneObject Light = light;
        public Vector3 At;
        public Vector3 To;
        public float LitAt;
    }

    public Template? m_TracerPrefab;
    public int m_NumTracers = 5;

    /// <summary>Metres a frame.</summary>
    public float m_TracerSpeed = 200;

    /// <summary>A beam from the muzzle to the hit instead of a light that flies there.</summary>
    public bool m_ScaleTracer;

    Tracer[] tracers = [];

    bool IsAnyTracerLit => Array.Exists(tracers, static tracer => tracer.Light.Active);

    void MakeTracers()
    {
        if (m_TracerPrefab is null)
            return;

        tracers = new Tracer[m_NumTracers];
        // Made inactive, since an active light counts as taken.
        for (var i = 0; i < m_NumTracers; i++)
            tracers[i] = new(m_TracerPrefab.New(parent: Owner, before: o => o.Active = false));
    }

    void LightTracer(Vector3 to)
    {
        // While all lights are lit, a further shot gets no line.
        if (Array.Find(tracers, static tracer => !tracer.Light.Active) is not { } tracer)
            return;

        var light = tracer.Light;
        tracer.At = Position;
        tracer.To = to;
        tracer.LitAt = Time.Now;
        if (m_ScaleTracer)
        {
            light.LocalScale = light.LocalScale with { Z = Vector3.Distance(Position, to) };
            // Both ends become the middle, so the stretched beam stays put and only Burns ends it.
            tracer.At = tracer.To = (Position + to) / 2;
        }

        light.WarpTo(tracer.At);
        light.Active = true;
    }

    protected override void OnFrame()
    {
        var isLit = false;
        foreach (var tracer in tracers)
        {
            if (!tracer.Light.Active)
                continue;

            var way = tracer.To - tracer.At;
            // Tested before the move, so a flying light goes out the frame after it arrives, or
            // when Burns is over.
            tracer.Light.Active = Time.Now - tracer.LitAt <= Burns && (m_ScaleTracer || way != default);
            isLit |= tracer.Light.Active;
            // At speed 200, a target 450 metres off is reached in steps to 200, 400 and 450,
            // without overshooting.
            tracer.At = way.Length() <= m_TracerSpeed ? tracer.To : tracer.At + Vector3.Normalize(way) * m_TracerSpeed;
            tracer.Light.Position = tracer.At;
        }

        if (!isLit)
            Owner.Active = false;   // idle until the next shot
    }
}
