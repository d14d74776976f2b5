namespace Kestrova;

/// Offers another build.
public static class ForceUpdatePopUp_UGUI
{
    /// The texts are keys. Getting the build leaves the offer open: whoever comes back without it faces it again. Only
    /// an offer that may be refused hears Escape.
    public static void Open(string body, string yesLabel, Action yesResponse, string noLabel, Action noResponse,
        bool mayBeRefused)
    {
        HVProgressBar.HideProgressBar();
        AndroidUtil.ShowNativeDialog(body, yesLabel, mayBeRefused ? noLabel : "", mayBeRefused ? "" : noLabel, Answer);

        void Answer(DialogButton button)
        {
            HVProgressBar.ShowFrameProgressBar();
            if (button != DialogButton.POSITIVE)
            {
                noResponse();
                return;
            }
            yesResponse();
            Open(body, yesLabel, yesResponse, noLabel, noResponse, mayBeRefused);
        }
    }
}
