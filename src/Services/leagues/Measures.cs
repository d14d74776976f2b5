namespace Services;

/// How well the services' own pilots fly in events: what shapes the scores of all of them. Skill, taste, luck and what a pilot learns
/// from flight to flight move the logarithm of his points. So does the field, which moves all.
sealed record Measures(double Par, double Field, double Skill, double Taste, double Luck, double Learns);
