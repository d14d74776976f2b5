namespace Kestrova;

/// <summary>Nothing in the game uses this. What players are asked to agree to.</summary>
public enum A_LegalStage { EULA, Disclaimer, TermsConditions, PrivacyPolicy }
