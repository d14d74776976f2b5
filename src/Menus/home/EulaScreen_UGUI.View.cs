namespace Kestrova;

[Templates]
partial class EulaScreen_UGUI
{
    static readonly Template view = new(RUDID_PanelManager.Templates + "EulaScreen_UGUI", o =>
    {
        var it = o.Add<EulaScreen_UGUI>();
        var panel = o.Popup("Label_Welcome", width: 1080);
        panel.Paragraph("Label_PolicyAccept", Look.Text).LinkClicked += it.EulaFunction;
        var documents = panel.Row(16).Even().Named("Documents");
        documents.Button("Label_Term", kind: ButtonKind.Quiet).Clicked += it.EulaTermsServices;
        documents.Button("Label_EndUser", kind: ButtonKind.Quiet).Clicked += it.EulaEndUser;
        documents.Button("Label_Privacy", kind: ButtonKind.Quiet).Clicked += it.EulaPrivacyPolicy;
        var answers = panel.Answers();
        if (Settings.Text("services") != "off")
            answers.Button("Label_Account_Have").Clicked += it.ContinueWithAccount;

        answers.Button("Label_EulaContinue", kind: ButtonKind.Main, key: Key.Enter).Named("Continue").Grow()
            .Clicked += it.EulaContinue;
    });
}
