using System.ComponentModel;

namespace HVPlugins.ReedemRewardAPI;

/// <summary>Why a code brings no reward. 0 means an unknown reason.</summary>
public enum Error
{
    [Description("Error in Network Connection")] E000 = 1,
    [Description("Invalid Request, Parameter missing")] E001,
    [Description("Entry Not Present In Database")] E002,
    [Description("Reward Already Claimed")] E003,
}
