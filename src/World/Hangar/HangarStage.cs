namespace Kestrova.World;

/// <summary>The hangar behind a menu: its room, its light while it is shown, and where one looks from.</summary>
[InitializedAtStart]
static class HangarStage
{
    public static readonly Atmosphere Light = new()
    {
        IsHangar = true, ToSun = Vector3.Normalize(new(0.55f, 0.85f, 0.62f)), SunColour = new(1.45f, 1.28f, 1.08f),
        SkyColour = new(0.32f, 0.36f, 0.42f), BounceColour = new(0.10f, 0.105f, 0.115f), FogColour = new(0.10f, 0.105f, 0.115f), Exposure = 0.62f,
    };

    static readonly Template template = new("Places/Hangar", Build);

    public static void Build(SceneObject o)
    {
        o.Add<Lighting>();
        o.Add<ModelPreloader>();
        var room = o.Child("Room", build: it => it.Add<Model>(m => m.Mesh = GearMeshes.Room));
        var backdrop = o.Child("Backdrop", new(0, Exhibits.WeaponHeight - 0.75f, -3), it => it.Add<Model>(m => m.Mesh = GearMeshes.Backdrop));
        backdrop.Active = false;
        o.Child("Eye", build: eye => eye.Add<HangarCamera>(hangarCamera =>
            {
                hangarCamera.Camera = eye.Child("Camera").Add<Camera>();
                hangarCamera.Room = room;
                hangarCamera.WeaponBackdrop = backdrop;
            }));
    }
}
