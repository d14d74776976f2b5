using Kestrova.World.Shapes;

namespace Kestrova.World;

/// <summary>Photographs of what the shop sells, by the pictures that its packs name.</summary>
[InitializedAtStart]
static class GoodsPhotos
{
    const int Width = 480;
    const int Height = 320;

    /// <summary>Metres above the floor of the hangar, where only its light is left.</summary>
    const float StageHeight = 400;

    /// <summary>Metres from the goods.</summary>
    const float CameraDistance = 5;

    /// <summary>Metres above the goods, on which the camera looks down.</summary>
    const float CameraHeight = 1.7f;

    /// <summary>Degrees to the side.</summary>
    const float CameraAzimuth = 24;

    /// <summary>Metres that the camera sees.</summary>
    const float ViewHeight = 0.7f;

    /// <summary>The share of its picture that a large pack fills; the rest is margin.</summary>
    const float FilledShare = 0.92f;

    /// <summary>Larger packs fill more of their picture.</summary>
    static readonly (Mesh Mesh, float Share)[] goods =
    [
        Pack("cash_xs", () => Goods.Banknotes(1, 1, 1), 0.6f), Pack("cash_s", () => Goods.Banknotes(2, 1, 2), 0.75f),
        Pack("cash_m", () => Goods.Banknotes(3, 2, 3), 0.9f), Pack("cash_l", () => Goods.Banknotes(4, 5, 5)),
        Pack("gold_s", Goods.Coins, 0.8f), Pack("gold_m", () => Goods.Bars(2, 2, 2), 0.85f), Pack("gold_l", () => Goods.Bars(4, 4, 4)),
        Pack("token_s", () => Goods.Tokens(2, 1, 2), 0.75f), Pack("token_m", () => Goods.Tokens(3, 2, 3), 0.9f),
        Pack("token_l", Goods.CrateOfTokens),
        Pack("ticket_s", () => Goods.Tickets(5), 0.7f), Pack("ticket_m", () => Goods.Tickets(20), 0.9f),
        Pack("ticket_l", Goods.RollOfTickets),
        Pack("energy_s", () => Goods.Batteries(1), 0.8f), Pack("energy_m", () => Goods.Batteries(2), 0.95f), Pack("energy_l", () => Goods.Batteries(6)),
        Pack("kit_field", Goods.FieldKit), Pack("kit_recorder", () => Goods.FlightRecorders(3)), Pack("kit_guard", Goods.GuardKit),
        Pack("kit_gunner", Goods.Shells), Pack("kit_strike", () => Goods.Bombs(3)), Pack("kit_siege", () => Goods.Bombs(10)),
    ];

    static readonly PictureRecipe[] all = Array.ConvertAll(goods, pack => CreateRecipe(pack.Mesh, pack.Share));

    /// <summary>To be built before the shop opens.</summary>
    public static IEnumerable<Mesh> Meshes => goods.Select(pack => pack.Mesh);

    static (Mesh, float) Pack(string name, Func<MeshData> build, float share = 1) => (new(name, build), share);

    static PictureRecipe CreateRecipe(Mesh mesh, float share) =>
        PictureRecipe.FromScene("StoreBundle/" + mesh.Name, Width, Height, () =>
        {
            Game.Current.Drawing.Atmosphere = HangarStage.Light;
            var (low, high) = mesh.Vertices.Aggregate((Low: new Vector3(float.MaxValue), High: new Vector3(float.MinValue)),
                (sum, corner) => (Vector3.Min(sum.Low, corner.Position), Vector3.Max(sum.High, corner.Position)));
            var size = high - low;
            // The camera looks from the side and from above, so the depth of the goods adds to both sides of the picture.
            var seenWidth = size.X + size.Z * 0.4f;
            var seenHeight = size.Y + size.Z * 0.35f;
            var scale = share * ViewHeight / MathF.Max(seenWidth * Height / Width, seenHeight) * FilledShare;
            var stage = new SceneObject(mesh.Name) { Position = new(0, StageHeight, 0), LocalScale = new(scale) };
            stage.Child("Mesh", -(low + high) / 2).Show(mesh);
            GalleryCamera.Create(stage.Position, CameraHeight, CameraDistance, CameraAzimuth, fieldOfView: float.RadiansToDegrees(2 * MathF.Atan(ViewHeight / 2 / CameraDistance)));
        });
}
