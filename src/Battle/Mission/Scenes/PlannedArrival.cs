namespace Kestrova;

/// <summary>The way of units into a mission.</summary>
public sealed class PlannedArrival
{
    /// <summary>Each unit takes any of these spots that is free.</summary>
    public MapSpots From = MapSpots.FromNames();

    /// <summary>Metres around a spot of <see cref="From"/> in which nobody may stand, or the spot isn't free.</summary>
    public float Room = 10;

    /// <summary>Units that would be seen at all those spots come from here.</summary>
    public MapSpots Else = MapSpots.FromNames();

    /// <summary>The number of units that come from one spot, one right after the other, whatever room there is.</summary>
    public int Together = 1;

    /// <summary>Metres around the spots in which houses are searched for doors: units come out of them. 0: units come from the spots themselves.</summary>
    public float Doors;

    /// <summary>Units run from the start.</summary>
    public bool Runs;

    /// <summary>Metres to which units approach an enemy; 0 for as near as their weapon needs.</summary>
    public float Near;

    /// <summary>Units stroll past everybody as if nobody were there, until noise or a shot wakes them.</summary>
    public bool Passes;

    /// <summary>Units go on while they fight.</summary>
    public bool Presses;

    /// <summary>Vehicles halt behind one that stands in their way, and drive around a wreck on their goal.</summary>
    public bool Column;

    /// <summary>Units drive around the car of somebody important, who halts when the last of them burns.</summary>
    public bool Guards;

    /// <summary>Units drive into vehicles of the player's side.</summary>
    public bool Rams;

    /// <summary>The destinations of the units.</summary>
    public MapSpots To = MapSpots.FromNames();

    /// <summary>The order in which units visit the spots of <see cref="To"/>, vehicles too.</summary>
    public TraverseMode Walk = TraverseMode.PATH;

    /// <summary>Each unit goes to the next spot of <see cref="To"/>, and stays there.</summary>
    public bool Each;

    /// <summary>People whom vehicles set down at the end of their way: "6R". They run on to <see cref="Then"/>.</summary>
    public string Carries = "";
    public MapSpots Then = MapSpots.FromNames();

    /// <summary>Where units run in panic.</summary>
    public MapSpots? Flee;
}
