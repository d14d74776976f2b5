namespace HVPlugins;

/// <summary>Stands in for the platform's class for permissions. A desktop grants all of them without asking.</summary>
sealed class NativePermissions : INativeClass
{
    (string Receiver, string Message) singleCallback;

    public object? Call(string method, object?[] arguments)
    {
        switch (method)
        {
            case "isPermissionGranted" or "isPermissionExistInManifest" or "isAllRequiredPermissionsGranted":
                return true;
            case "canAskPermission" or "canAskForPermission" or "canAskPermissionRational":
                return false;
            case "askPermissions" or "askOnlyOptionalPermissions":
                InvokeCallback(AndroidPermissionUtil.GAME_OBJECT_NAME, "OnAllRequiredPermissionGrantedCallback", AndroidPermissionUtil.GrantedAnswer);
                return null;
            case "askSelectivePermission":
                InvokeCallback((string)arguments[0]!, (string)arguments[1]!, HVJsonHelper.Serialize(new[] { CreateData(arguments[4]) })!);
                return null;
            case "setInfoForPermissionCallback":
                singleCallback = ((string)arguments[0]!, (string)arguments[1]!);
                return null;
            case "askForPermission" or "requestForPermission":
                InvokeCallback(singleCallback.Receiver, singleCallback.Message, HVJsonHelper.Serialize(CreateData(arguments[0]))!);
                return null;
            case "cancelPermissionDialog" or "openAppSettings":
                return null;
            default:
                throw new MissingMethodException(nameof(NativePermissions), method);
        }
    }

    static PermissionData CreateData(object? permission) => new() { name = (string)permission!, permission = (string)permission! };

    static void InvokeCallback(string receiver, string message, string answer) => Scene.FindByPath(receiver)?.Send(message, answer);
}
