namespace Kestrova;

[Templates]
partial class HomeScreen
{
    static readonly Template view = new(RUDID_PanelManager.Templates + "HomeScreen_UGUI", o =>
    {
        o.Add<HomeScreen>();
        o.Screen();
        o.Button("Label_Missions", "missions", ButtonKind.Main, Key.F1).Bottom(Look.Margin).Size(360, 96).Clicked +=
            () => RUDID_PanelManager.GoToState(CanvasMissionScreen.Name);
        o.Button("Label_Quit", "exit", key: Key.Escape).Right(Look.Margin).Bottom(Look.Margin).Clicked += Game.Current.Quit;
        if (Build.IsDevelopment)
            o.Button("Cheats").Left(Look.Margin).Bottom(Look.Margin).Clicked += () => RUDID_PanelManager.GoToState("CheatPopUp_UGUI");
    });
}
