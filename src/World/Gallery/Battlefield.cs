namespace Kestrova.World;

/// Soldiers and tanks between houses: a first look at everything the game draws.
[Templates]
public static class Battlefield
{
    public static readonly Scene Scene = new("Gallery/battlefield", () =>
    {
        var ground = new Ground();
        for (var i = 0; i < ground.Heights.Length; i++)
            ground.Heights[i] = 3 * MathF.Sin(i % Ground.Points * .03f) * MathF.Cos(i / Ground.Points * .04f);
        Current.Drawing.Ground = ground;

        Mesh[] houses = [PropMeshes.DesertHouse0, PropMeshes.DesertHouse1, PropMeshes.DesertHouse2, PropMeshes.DesertHouse3];
        for (var i = 0; i < 24; i++)
            Place(houses[i % 4], ground.On(i % 6 * 20 - 50, i / 6 * 20 - 30), i * 90);
        for (var i = 0; i < 40; i++)
            Place(i % 2 == 0 ? PropMeshes.Palm0 : PropMeshes.Palm1, ground.On(i % 8 * 17 - 58, i / 8 * 20 - 40), i * 50);
        for (var i = 0; i < 20; i++)
        {
            var tank = Place(UnitMeshes.RoundTankHull, ground.On(i % 5 * 20 - 38, i / 5 * 20 - 20), 90, moves: true);
            tank.Child("Turret", new(0, 1.42f, .2f)).Add<Model>(m => (m.Mesh, m.Moves) = (UnitMeshes.RoundTankTurret, true));
        }
        Mesh[] men = [PeopleMeshes.Rifleman, PeopleMeshes.Gunner, PeopleMeshes.RocketSoldier, PeopleMeshes.Technician, PeopleMeshes.Infected0];
        for (var i = 0; i < 150; i++)
        {
            var man = Place(men[i % 5], ground.On(i % 15 * 6 - 45, i / 15 * 8 - 40), i * 77, moves: true);
            man.LocalScale = new(1.12f);
            man.Add<Animator>(a => (a.Poses, a.First) = (People.Poses, i % 2 == 0 ? Clips.Run : Clips.Walk));
        }

        var eye = new SceneObject("Camera") { Position = ground.On(-182, -390, 430) };
        eye.LookAt(ground.On(0, 2));
        eye.Add<Camera>(c => c.FieldOfView = 5);
    });

    static Game Current => Game.Current;

    static SceneObject Place(Mesh mesh, Vector3 at, float turn, bool moves = false)
    {
        var thing = new SceneObject(mesh.Name) { Position = at, Rotation = Turn.Yaw(turn) };
        thing.Add<Model>(m => (m.Mesh, m.Moves) = (mesh, moves));
        return thing;
    }
}
