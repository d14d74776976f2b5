namespace HVPlugins;

/// The answer to the question for one permission.
public sealed class PermissionData
{
    /// The platform's name for the permission, and the name that the player reads.
    public string name = "", displayableName = "";

    /// The name in answers to RequestPermissionForAndroid.
    public string permission = "";
    public bool isRequired, hasAskedAlready, isRationalAsked, canShowRationalDialog, isExitClicked;

    public override string ToString() => HVJsonHelper.Serialize(this) ?? "";
}
