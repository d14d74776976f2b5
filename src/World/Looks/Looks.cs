namespace Kestrova.World;

/// <summary>Gives scene objects their looks: o.Look("Rifleman").</summary>
public static partial class Looks
{
    /// <summary>Copies of a kind differ in brightness by this share.</summary>
    const float TintRange = 0.15f;

    public static IEnumerable<Appearance> All => units.Values;

    /// <summary>Names of buildings, trees and other things that never move.</summary>
    public static IEnumerable<string> Still => PropMeshes.Names;

    /// <summary>A unit by its name, or anything still by the name of its mesh.</summary>
    public static Appearance? Find(string name) =>
        units.GetValueOrDefault(name) ?? (Mesh.Find(name) is { } mesh ? new(name, mesh) { Moves = false } : null);

    /// <summary>Adds the model, its moving parts and, for people, the animator. Parts are children: "Turret", "Gun", "Muzzle"...</summary>
    public static SceneObject Look(this SceneObject o, string name)
    {
        if (Find(name) is not { } look)
        {
            Game.Current.Log.Error($"There is no look '{name}'.");
            return o;
        }

        var tint = 1 - TintRange + Game.Current.Random.NextSingle() * TintRange * 2;
        o.Show(look.Others.Length > 0 ? AnyOf([look.Mesh, .. look.Others]) : look.Mesh, look, tint);
        if (look.Mesh.HasBones)
            o.Add<Animator>(a => { a.Poses = People.Poses; a.First = look.Clip; });

        foreach (var part in look.Parts)
            o.Add(part, look, tint);

        if (look.Moves)
            o.Add<Warmth>(w => w.Alive = look.Heat);

        return o;
    }

    static Mesh AnyOf(Mesh[] meshes) => meshes[Game.Current.Random.Next(meshes.Length)];

    static void Show(this SceneObject o, Mesh mesh, Appearance look, float tint) => o.Add<Model>(m =>
    {
        m.Mesh = mesh;
        m.Moves = look.Moves;
        m.Size = look.Size;
        m.Tint = tint;
        m.Heat = look.Heat;
    });

    static void Add(this SceneObject o, Part part, Appearance look, float tint) => o.Child(part.Name, part.At, child =>
    {
        if (part.Mesh is { } mesh)
            child.Show(mesh, look, tint);

        child.LocalRotation = Turn.Euler(-part.Rise, 0, 0);
        if (part.Spin != 0)
            child.Add<Spin>(s => s.Speed = part.Spin);

        foreach (var smaller in part.Parts)
            child.Add(smaller, look, tint);
    });
}
