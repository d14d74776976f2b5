using System.ComponentModel;

namespace HVPlugins.ReedemRewardAPI;

/// Why a code gives nothing. 0 stands for none of these.
public enum Error
{
    [Description("Error in Network Connection")] E000 = 1,
    [Description("Invalid Request, Parameter missing")] E001,
    [Description("Entry Not Present In Database")] E002,
    [Description("Reward Already Claimed")] E003,
}
