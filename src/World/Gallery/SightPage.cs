namespace Kestrova.World;

/// <summary>Buttons that send a drone's camera its messages, and switch between its three views.</summary>
[InitializedAtStart]
static class SightPage
{
    public static readonly Scene Scene = new("Gallery/sight", () =>
    {
        var camera = PlacePages.ShowConvoy();
        camera.Owner.Add<Gunner>();
        var page = new SceneObject("Buttons").OverlayCanvas().Box().Left(Look.Margin).Top(Look.Margin).Size(300, 900).Add<DebugPage>();
        page.Draw = () =>
        {
            foreach (var (name, act) in Buttons(camera))
                if (page.Button(name))
                    act();
        };
    });

    static (string Name, Action Act)[] Buttons(Camera camera) =>
    [
        ("shoot", () => camera.Send("Shoot")),
        ("weapon1", () => camera.Send("ChangeWeapon", 1)),
        ("weapon2", () => camera.Send("ChangeWeapon", 2)),
        ("machinegun", () => camera.Send("ChangeWeapon", 3)),
        ("IR", () => { camera.Thermal = true; camera.Effects = PictureEffects.ScanLines; }),
        ("NightVision", () => { camera.Thermal = false; camera.Effects = PictureEffects.NightVision; }),
        ("none", () => { camera.Thermal = false; camera.Effects = PictureEffects.None; }),
        ("zoomin", () => camera.Send("ZoomIn")),
        ("zoomout", () => camera.Send("ZoomOut")),
        ("frontend", () => Scene.Load("Start")),
    ];

    /// <summary>Carries out the buttons' messages: it zooms, changes weapons, and fires at the middle of the picture.</summary>
    sealed class Gunner : Component
    {
        static readonly float[] blasts = [4, 2, 0.5f];

        int weapon = 1;

        [Message] void ChangeWeapon(int number) => weapon = number;
        [Message] void ZoomIn() => Get<Camera>()!.FieldOfView *= 0.8f;
        [Message] void ZoomOut() => Get<Camera>()!.FieldOfView *= 1.25f;

        [Message]
        void Shoot()
        {
            var forward = Owner.Forward;
            var target = Position + forward * (Position.Y / -forward.Y);
            ScenePlacement.AddAgedEffect<Explosion>(Game.Current.Drawing.Ground!.PointAt(target.X, target.Z), age: 0, blast => blast.Size = blasts[weapon - 1]);
        }
    }
}
