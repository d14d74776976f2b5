namespace Kestrova;

/// Nothing in the game uses this. What players are asked to agree to.
public enum A_LegalStage { EULA, Disclaimer, TermsConditions, PrivacyPolicy }
