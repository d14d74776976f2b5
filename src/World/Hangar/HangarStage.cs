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
        o.Add<Workshop>();
        var room = o.Child("Room", build: it => it.Add<Model>(m => m.Mesh = GearMeshes.Room));
        var backdrop = o.Child("Backdrop", new(0, Exhibits.Aloft - .75f, -3), it => it.Add<Model>(m => m.Mesh = GearMeshes.Backdrop));
        backdrop.Active = false;
        o.Child("Eye", build: eye => eye.Add<HangarEye>(it =>
            (it.Camera, it.Room, it.Backdrop) = (eye.Child("Camera").Add<Camera>(), room, backdrop)));
    }
}
