/*
 * Builds the welcome popup that asks players to accept the policies. The link, the document
 * buttons and the answers each call a method of the dialog, and there is no answer for refusing.
 */
namespace Kestrova;

[InitializedAtStart]
partial class EulaScreen_UGUI
{
    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + "EulaScreen_UGUI", o =>
    {
        var dialog = o.Add<EulaScreen_UGUI>();
        var panel = o.Popup("Label_Welcome", width: 1080);
        panel.Paragraph("Label_PolicyAccept", Look.PrimaryText).LinkClicked += dialog.EulaFunction;   // opens the document
        var documents = panel.Row(16).Even().Named("Documents");
        documents.Button("Label_Term", kind: ButtonKind.Quiet).Clicked += dialog.EulaTermsServices;
        documents.Button("Label_EndUser", kind: ButtonKind.Quiet).Clicked += dialog.EulaEndUser;
        documents.Button("Label_Privacy", kind: ButtonKind.Quiet).Clicked += dialog.EulaPrivacyPolicy;
        var answers = panel.Answers();
        // Any value other than "off" offers the way in with an existing account.
        if (Settings.Text("services") != "off")
            answers.Button("Label_Account_Have").Clicked += dialog.ContinueWithAccount;

        answers.Button("Label_EulaContinue", kind: ButtonKind.Main, key: Key.Enter).Named("Continue").Grow()
            .Clicked += dialog.EulaContinue;
    });
}
