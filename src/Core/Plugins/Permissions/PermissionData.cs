namespace HVPlugins;

/// <summary>The player's answer to the request for one permission.</summary>
public sealed class PermissionData
{
    /// <summary>The platform's name for the permission.</summary>
    public string name = "";

    /// <summary>The name that the player reads.</summary>
    public string displayableName = "";

    /// <summary>The same name again, in answers to RequestPermissionForAndroid.</summary>
    public string permission = "";
    public bool isRequired;
    public bool hasAskedAlready;
    public bool isRationalAsked;
    public bool canShowRationalDialog;
    public bool isExitClicked;

    public override string ToString() => HVJsonHelper.Serialize(this) ?? "";
}
