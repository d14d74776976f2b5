namespace Kestrova;

partial class D_panel_UGI_Loading
{
    public static void Build(SceneObject o)
    {
        o.Add<D_panel_UGI_Loading>();
        o.Screen();
        o.Picture("HalvernGamesPlugins/native_bg_image", Fit.Cover).Fill();
    }
}
