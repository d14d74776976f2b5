/*
 * Swaps the colour of the IColoured on its object whenever the thermal sight goes on or off. Those
 * messages tell only of changes, so a task also asks FLIRStatusCheck for the current state.
 */
namespace Kestrova;

/// <summary>Gives something coloured another colour in the thermal sight.</summary>
public sealed class FlirParticleColorScript : Component
{
    public Vector3 ParticleFLIRColor = Vector3.One;

    Vector3 ParticleDefaultColor;
    IColoured? coloured;

    protected override void OnCreated()
    {
        coloured = Get<IColoured>();
        // Read before any thermal colour is shown, since switching off and destruction both
        // restore this value.
        ParticleDefaultColor = coloured?.Colour ?? default;
        Listen(MessageManagerScript.PlayerFLIROnEventList, OnPlayerFLIROn);
        Listen(MessageManagerScript.PlayerFLIROffEventList, OnPlayerFLIROff);
        StartTask(DelayedInit());
    }

    Steps DelayedInit()
    {
        var status = Scene.FindByPath("FLIRStatus");
        // Looks again each frame until the status object exists.
        while (status is null)
        {
            yield return NextFrame;
            status = Scene.FindByPath("FLIRStatus");
        }

        if (status.Get<FLIRStatusCheck>() is { FLIRMode: true })
            OnPlayerFLIROn();
    }

    protected override void OnDestroyed() => OnPlayerFLIROff();

    void OnPlayerFLIROn() => Show(ParticleFLIRColor);
    void OnPlayerFLIROff() => Show(ParticleDefaultColor);

    void Show(Vector3 colour)
    {
        if (coloured != null)
            coloured.Colour = colour;
    }
}
