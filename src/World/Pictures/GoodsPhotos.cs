using Kestrova.World.Shapes;

namespace Kestrova.World;

/// Photographs of what the shop sells, by the pictures that its packs name.
[Templates]
static class GoodsPhotos
{
    const int Width = 600, Height = 400;

    /// So high above the floor of the hangar that only its light is left.
    const float Aloft = 400;

    /// The camera looks down at them from the side, and sees so many metres.
    const float Away = 5, Above = 1.7f, Azimuth = 24, Sight = .7f;

    /// Larger packs fill more of their picture.
    static readonly PictureRecipe[] all =
    [
        Take("cash_xs", () => Goods.Banknotes(1, 1, 1), .6f), Take("cash_s", () => Goods.Banknotes(2, 1, 2), .75f),
        Take("cash_m", () => Goods.Banknotes(3, 2, 3), .9f), Take("cash_l", () => Goods.Banknotes(4, 5, 5)),
        Take("gold_s", Goods.Coins, .8f), Take("gold_m", () => Goods.Bars(2, 2, 2), .85f), Take("gold_l", () => Goods.Bars(4, 4, 4)),
        Take("token_s", () => Goods.Tokens(2, 1, 2), .75f), Take("token_m", () => Goods.Tokens(3, 2, 3), .9f),
        Take("token_l", Goods.CrateOfTokens),
        Take("ticket_s", () => Goods.Tickets(5), .7f), Take("ticket_m", () => Goods.Tickets(20), .9f),
        Take("ticket_l", Goods.RollOfTickets),
        Take("energy_s", () => Goods.Batteries(1), .8f), Take("energy_m", () => Goods.Batteries(2), .95f), Take("energy_l", () => Goods.Batteries(6)),
        Take("kit_field", Goods.Field), Take("kit_recorder", () => Goods.Recorders(3)), Take("kit_guard", Goods.Guard),
        Take("kit_gunner", Goods.Shells), Take("kit_strike", () => Goods.Bombs(3)), Take("kit_siege", () => Goods.Bombs(10)),
    ];

    static PictureRecipe Take(string name, Func<MeshParts> build, float share = 1)
    {
        var mesh = new Mesh("Goods_" + name, build);
        return PictureRecipe.OfScene("StoreBundle/" + name, Width, Height, () =>
        {
            Game.Current.Drawing.Atmosphere = HangarStage.Light;
            var (low, high) = mesh.Vertices.Aggregate((Low: new Vector3(float.MaxValue), High: new Vector3(float.MinValue)),
                (sum, corner) => (Vector3.Min(sum.Low, corner.Position), Vector3.Max(sum.High, corner.Position)));
            var size = high - low;
            var scale = share * Sight / MathF.Max((size.X + size.Z * .4f) * Height / Width, size.Y + size.Z * .35f) * .92f;
            var goods = new SceneObject(name) { Position = new(0, Aloft, 0), LocalScale = new(scale) };
            goods.Child("Mesh", -(low + high) / 2).Show(mesh);
            Stand.Camera(goods.Position, Above, Away, Azimuth, fieldOfView: 2 * MathF.Atan(Sight / 2 / Away) * 180 / MathF.PI);
        });
    }
}
