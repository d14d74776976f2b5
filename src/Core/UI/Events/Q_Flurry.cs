namespace Kestrova;

/// <summary>Nothing in the game uses this.</summary>
public sealed class Q_Flurry : Q_Analytics
{
    public override void OnEvent(int id, object? val) => Game.Current.Log.Note($"Sending message [{val}] to Flurry");
}
