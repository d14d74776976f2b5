namespace Kestrova;

/// <summary>Nothing in the game uses this.</summary>
public sealed class Q_Pelto : Q_Analytics
{
    public override void OnEvent(int id, object? val) => Game.Current.Log.Note($"Sending message [{val}] to Pelto");
}
