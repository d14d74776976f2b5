using System.Text.Json.Serialization;

namespace Kestrova;

/// <summary>What a defeat can come from. Close: the mission was almost won. data/failures.json has advice for each.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<DefeatCause>))]
public enum DefeatCause
{
    None, WrongCar, Close, WornDrone, Missiles, Rockets, Guns, Helicopters, OwnFire, SurvivorsLost, AlliesLost, BuildingsLost,
    Noise, EnemiesPassed, Dark, Overheated, ArmourByCannon, MissilesOnSoldiers, MissilesUnused, Misses, Underpowered, TimeOut,
}
