namespace Kestrova;

/// The way of units into a mission.
public sealed class PlannedArrival
{
    /// Each unit takes any of these spots that is free: nobody stands within 'Room' metres of it.
    public Where From = Where.Named();
    public float Room = 10;

    /// Units that would be seen at all those spots come from here.
    public Where Else = Where.Named();

    /// Units that come from one spot, one right after the other, whatever room there is.
    public int Together = 1;

    /// Metres around the spots in which units come out of the houses.
    public float Doors;

    /// 'Runs': units run from the start. 'Near': metres to which they approach an enemy; 0 for as near as their weapon needs.
    public bool Runs;
    public float Near;

    /// Units stroll past everybody as if nobody were there, until noise or a shot wakes them.
    public bool Passes;

    /// Units go on while they fight.
    public bool Presses;

    /// Vehicles halt behind one that stands in their way, and drive around a wreck on their goal.
    public bool Column;

    /// Units drive around the car of somebody important, who halts when the last of them burns.
    public bool Guards;

    /// Units drive into vehicles of the player's side.
    public bool Rams;

    public Where To = Where.Named();
    public TraverseMode Walk = TraverseMode.PATH;

    /// Each unit goes to another spot of 'To', and stays there.
    public bool Each;

    /// People whom vehicles set down at the end of their way: "6R". They run on to 'Then'.
    public string Carries = "";
    public Where Then = Where.Named();

    /// Where units run in panic.
    public Where? Flee;
}
