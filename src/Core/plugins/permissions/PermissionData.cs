namespace HVPlugins;

/// What became of the question for one permission.
public sealed class PermissionData
{
    /// As the platform calls it, and as the player reads it.
    public string name = "", displayableName = "";

    /// The name in answers to RequestPermissionForAndroid.
    public string permission = "";
    public bool isRequired, hasAskedAlready, isRationalAsked, canShowRationalDialog, isExitClicked;

    public override string ToString() => HVJsonHelper.Serialize(this) ?? "";
}
