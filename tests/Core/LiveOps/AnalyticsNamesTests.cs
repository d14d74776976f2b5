/*
 * Pins the numbers behind the analytics names and the two conversions from currency numbers to
 * those names. An enum member without a value of its own counts on from the one before it, so
 * checking the last of a row catches a name inserted or removed earlier in that row.
 */
namespace Kestrova.Tests;

public class AnalyticsNamesTests
{
    /// <summary>Stored reports hold the numbers, so no name may ever move.</summary>
    [Theory]
    [InlineData(HVA.STORE_ENERGY_TAB, 1022)]
    [InlineData(HVA.DZ3, 2003)]
    [InlineData(HVA.Cannon_K4C5, 3019)]
    [InlineData(HVA.SOLCannon, 4014)]
    [InlineData(HVA.Small_Town_01, 5003)]
    [InlineData(HVA.PVP_Templet1, 5058)]
    [InlineData(HVAUpgradeSlot.FULL_Upgrade, 7015)]
    [InlineData(HVAOther.OTO, 8015)]
    [InlineData(HVAWatchAddLocation.Rudid_Instant_Repair, 507)]
    [InlineData(HVACurrencyType.Energy, 22)]
    [InlineData(FREE_OFFER.energy, 15005)]
    public void The_last_of_each_row_of_names_has_its_number(Enum name, int number) =>
        Assert.Equal(number, Convert.ToInt32(name));

    /// <summary>
    /// Number 4 is where the two conversions differ: NONE in data files, Energy in the wallet.
    /// Number 6 is unknown to both.
    /// </summary>
    [Theory]
    [InlineData(1, HVACurrencyType.Premium, HVACurrencyType.Premium)]
    [InlineData(4, HVACurrencyType.NONE, HVACurrencyType.Energy)]
    [InlineData(5, HVACurrencyType.Currency5, HVACurrencyType.Currency5)]
    [InlineData(6, HVACurrencyType.NONE, HVACurrencyType.NONE)]
    public void Energy_is_money_in_the_wallet_but_not_in_data_files(int number, HVACurrencyType inData, HVACurrencyType inWallet)
    {
        Assert.Equal(inData, RudidHVAEnumClass.GetHvaCurrency(number));
        Assert.Equal(inWallet, RudidHVAEnumClass.ConvertToCurrecy((CurrencyType)number));
    }
}
