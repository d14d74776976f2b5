namespace HVPlugins;

public enum DialogButton { NONE, POSITIVE, NEGATIVE, NEUTRAL }

public enum ToastDuration { LENGTH_SHORT, LENGTH_LONG }

/// Notes and questions of the platform: in front of the game, whatever it shows.
public static class AndroidUtil
{
    public static void ShowToast(string msg, ToastDuration duration = ToastDuration.LENGTH_SHORT) =>
        AndroidNativeManager.CallStatic(AndroidNativeManager.CLASS_UTIL, "showToast", msg,
            duration == ToastDuration.LENGTH_SHORT ? Look.ToastTime : 2 * Look.ToastTime);

    /// Buttons without a text are left out. A new question takes the place of the one before.
    public static void ShowNativeDialog(string msg, string txtPositiveBtn, string txtNegativeBtn, string txtNeutralBtn,
        Action<DialogButton> callback) =>
        AndroidNativeManager.CallStatic(AndroidNativeManager.CLASS_ANDROID_DIALOG_UTIL, "showDialog",
            msg, txtPositiveBtn, txtNegativeBtn, txtNeutralBtn, callback);
}
