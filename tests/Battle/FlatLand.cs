/*
 * Sets up a skirmish for tests of units on the ground, with the drone switched off and the land
 * level at a chosen height. Walker is a template for a soldier that moves by navigation agent, and
 * Point makes bare objects to serve as places. Enemies finds walkers by the tag that
 * AddWalkerParts gives them.
 */
namespace Kestrova.Tests;

/// <summary>Makes flat land at a height, on which units can walk.</summary>
static class FlatLand
{
    /// <summary>
    /// The caller owns the skirmish and has to dispose of it. Heights are filled in only after the
    /// new ground is assigned, since they belong to it.
    /// </summary>
    public static Skirmish NewSkirmish(float height = 0)
    {
        var skirmish = Skirmish.Endless();
        skirmish.Drone.Active = false;
        skirmish.Game.Drawing.Ground = new(100);
        Array.Fill(skirmish.Game.Drawing.Ground.Heights, height);
        new SceneObject("Ground") { Layer = Layers.IndexOf("Ground") }.Add<GroundCollider>();
        new SceneObject("Pool") { Tag = "ObjectPool" }.Add<PoolManagerScript>();
        return skirmish;
    }

    public static readonly Template Walker = new("Tests/Walker", AddWalkerParts);

    public static void AddWalkerParts(SceneObject o)
    {
        o.Tag = "Soldier";
        o.Layer = (int)LayerType.Enemy;
        o.Add<CapsuleCollider>(c => c.Centre = new(0, 1, 0));
        o.Add<TypeInfoScript>(type => type.m_UnitType = UnitType.SoldierMG);
        o.Add<HealthScript>();
        o.Add<NavAgent>(agent => { agent.Speed = 5; agent.Acceleration = 50; });
        o.Add<AgentPathFollowScript>(follow => follow.m_SpeedTarget = 10);
        o.Add<AgentTankPhysicsMoveScript>(move => move.m_PathAheadDist = 1);
        o.Add<MockRigidBodyScript>();
        o.Add<UnitInfectionScript>();
    }

    /// <summary>
    /// Height comes last among the parameters but is the middle coordinate of the position.
    /// </summary>
    public static SceneObject Point(float x, float z, float height = 0) => new($"{x} {z}") { Position = new(x, height, z) };

    /// <summary>
    /// Searches the scene anew at each read, so a list kept from earlier does not follow later
    /// spawns or deaths.
    /// </summary>
    public static List<SceneObject> Enemies => Scene.FindAllByTag("Soldier").FindAll(MissionManagerScript.IsEnemy);
}
