namespace Kestrova;

/// A condition under which an offer comes up.
public abstract class baseOfferCondition;
