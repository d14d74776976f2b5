namespace Kestrova.World;

/// A model in a hangar, as menus show it behind their panels.
static class Exhibit
{
    public static void Show(string name)
    {
        Game.Current.Drawing.Atmosphere = new() { IsHangar = true };
        new SceneObject(name) { Rotation = Turn.Yaw(145) }.Look(name);
        var eye = new SceneObject("Camera") { Position = new(0, 3, -18) };
        eye.LookAt(new(0, 1.6f, 0));
        eye.Add<Camera>(c => c.FieldOfView = 40);
    }
}
