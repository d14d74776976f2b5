namespace HVPlugins;

/// <summary>Requests for a single permission.</summary>
partial class AndroidPermissionUtil
{
    /// <summary>Raised with the answers to `RequestPermissionForAndroid`.</summary>
    public static readonly Signal<PermissionData> OnPermissionRequestCallback = new();

    /// <summary>
    /// Explains what the permission is for. A player who has refused it for good is led to the settings. The callback gets null for an
    /// answer that can't be read.
    /// </summary>
    public static void RequestSelectiveAndroidPermission(string educationalMsg, string appSettingDialogMsg,
        string permissionName, Action<PermissionData[]?> callback)
    {
        state.Value.OnSelectiveAnswer = callback;
        Request("askSelectivePermission", GAME_OBJECT_NAME, nameof(OnSelectivePermissionRequestCallback),
            educationalMsg, appSettingDialogMsg, permissionName);
    }

    [Message]
    void OnSelectivePermissionRequestCallback(string nativeJsonMsg)
    {
        HVPluginsLogs.Log("AndroidPermissionUtil.OnSelectivePermissionRequestCallback()->>Called, "
            + $"ReceivedNativeJson: {(nativeJsonMsg.Length > 0 ? nativeJsonMsg : "Null")}");
        Owner.Destroy();
        state.Value.OnSelectiveAnswer?.Invoke(HVJsonHelper.Deserialize<PermissionData[]>(nativeJsonMsg));
    }

    public static void RequestPermissionForAndroid(string permission)
    {
        SetInfoForPermissionCallback(GAME_OBJECT_NAME, nameof(OnPermissionRequested));
        Request("askForPermission", permission);
    }

    /// <summary>Asks for a permission, with an explanation for players who have refused before.</summary>
    public static void RequestPermissionForAndroid(string permission, string rationalMsg, string positiveBtnTxt,
        string negativeBtnTxt, string neutralBtnTxt)
    {
        state.Value.HasExplanation = true;
        SetInfoForPermissionCallback(GAME_OBJECT_NAME, nameof(OnPermissionRequested));
        Request("requestForPermission", permission, rationalMsg, positiveBtnTxt, negativeBtnTxt, neutralBtnTxt);
    }

    /// <summary>Sets the object and the method that get the answer to `RequestPermissionForAndroid`.</summary>
    public static void SetInfoForPermissionCallback(string gameObjectName, string functionName) =>
        AndroidNativeManager.CallStatic(CLASS_PERMISSION_UTIL, "setInfoForPermissionCallback", gameObjectName, functionName);

    [Message]
    void OnPermissionRequested(string nativeJsonMsg)
    {
        var answer = HVJsonHelper.Deserialize<PermissionData>(nativeJsonMsg) ?? new();
        HVPluginsLogs.Log($"PermissionData: {answer}");
        if (state.Value.HasExplanation && answer.canShowRationalDialog && IsPermissionGranted(answer.name))
            return;   // this answers only the explanation; the answer to the request follows

        state.Value.HasExplanation = false;
        Owner.Destroy();
        OnPermissionRequestCallback.Raise(answer);
    }
}
