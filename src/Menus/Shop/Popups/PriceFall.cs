namespace Kestrova;

/// <summary>Animates the prices in a popup from the old ones down to the discounted ones.</summary>
sealed class PriceFall : Component
{
    const float Duration = 1;

    internal List<Currency> From = [];
    internal List<Currency> To = [];
    internal float Delay;

    bool isHeard;

    protected override void OnStarted()
    {
        var lines = Owner.GetAllBelow<CostLine>();
        Show(0);
        _ = new Tween(this, Duration, Show) { Delay = Delay, Curve = Ease.Linear, RealTime = true, Completed = EndSound };

        void Show(float share)
        {
            foreach (var (line, from, to) in lines.Zip(From, To))
                line.Show(to.CType, (int)float.Lerp(from.getValue, to.getValue, share));

            if (share > 0 && !isHeard)
            {
                isHeard = true;
                AudioManagerScript.PlayAudioClipLooping(MenuAudioClipTypes.MoneyGain);
            }
        }
    }

    void EndSound()
    {
        if (isHeard)
            AudioManagerScript.StopAudioClip(MenuAudioClipTypes.MoneyGain);

        isHeard = false;
    }

    protected override void OnDestroyed() => EndSound();
}
