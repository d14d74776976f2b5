namespace Kestrova;

public sealed class OfferConditionPlacement : baseOfferCondition
{
    public Placement TriggerPlacement;
}
