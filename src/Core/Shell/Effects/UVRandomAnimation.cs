namespace Kestrova;

/// <summary>Nothing in the game uses this. Lets the picture beside it, or the pattern of the model there, jump about, like the snow of a dead channel.</summary>
public sealed class UVRandomAnimation : PatternEffect
{
    protected override void OnFrame() => Shift(new(Jump(), Jump()));

    static float Jump() => 0.1f + 0.4f * Game.Current.Random.NextSingle();
}
