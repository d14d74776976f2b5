namespace Kestrova;

/// <summary>Lies under the land and removes units that fell through it. The drone counts as a civilian's killer.</summary>
public sealed class KillTriggerScript : Component
{
    protected override void OnStarted()
    {
        if (Get<Collider>() is { } volume)
            volume.IsTrigger = true;
    }

    [Message] void OnTriggerEnter(Contact contact)
    {
        var unit = contact.Other;
        if (unit.Tag is "Vehicle" or "Soldier")
            Game.Current.Log.Warn($"{unit} fell through terrain at {unit.Position}");

        if (unit.Tag != "civilian")
            unit.Send("OnSuicide");
        else if (Player.Drone is { } drone)
            unit.KillBy(drone);
    }
}
