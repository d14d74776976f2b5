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

    /// <summary>Whether the player was told why the game asks. Nothing reads it.</summary>
    public bool isRationalAsked;

    /// <summary>Whether the platform can show a dialog that explains why the game asks.</summary>
    public bool canShowRationalDialog;

    /// <summary>Whether the player chose to leave. Nothing reads it.</summary>
    public bool isExitClicked;

    public override string ToString() => HVJsonHelper.Serialize(this) ?? "";
}
