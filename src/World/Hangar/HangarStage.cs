namespace Kestrova.World;

/// The hangar behind a menu: its room, its light while it is shown, and where one looks from.
[Templates]
static class HangarStage
{
    public static readonly Atmosphere Light = new()
    {
        IsHangar = true, ToSun = Vector3.Normalize(new(.55f, .85f, .62f)), Sun = new(1.45f, 1.28f, 1.08f),
        Sky = new(.32f, .36f, .42f), Bounce = new(.10f, .105f, .115f), Fog = new(.10f, .105f, .115f), Exposure = .62f,
    };

    static readonly Template template = new("Places/Hangar", Build);

    public static void Build(SceneObject o)
    {
        o.Add<Lighting>();
        o.Child("Room", build: room => room.Add<Model>(m => m.Mesh = GearMeshes.Room));
        o.Child("Eye", build: eye => eye.Add<HangarEye>(it => it.Camera = eye.Child("Camera").Add<Camera>()));
    }
}
