/*
 * Turns a share between 0 and 1 into a normally distributed value with quotients of polynomials,
 * one for the middle and one for the tails.
 */
namespace Services;

/// <summary>The normal distribution.</summary>
static class Normal
{
    /// <summary>The value below which this share of all values lies, to nine digits, by Acklam's approximation.</summary>
    public static double Inverse(double share)
    {
        const double low = 0.02425;
        // The curve is symmetric, so the upper tail is mirrored: 0.99 becomes the negated result
        // for 0.01, which the branch below computes.
        if (share > 1 - low)
            return -Inverse(1 - share);

        if (share < low)
        {
            // A share of 0 would make this infinite and the quotient NaN, so callers must keep the
            // share above 0, as KeyedRandom does by clamping.
            var t = Math.Sqrt(-2 * Math.Log(share));
            return (((((-7.784894002430293e-03 * t - 3.223964580411365e-01) * t - 2.400758277161838) * t - 2.549732539343734) * t + 4.374664141464968) * t
                    + 2.938163982698783)
                / ((((7.784695709041462e-03 * t + 3.224671290700398e-01) * t + 2.445134137142996) * t + 3.754408661907416) * t + 1);
        }

        var q = share - 0.5;
        var r = q * q;
        return (((((-3.969683028665376e+01 * r + 2.209460984245205e+02) * r - 2.759285104469687e+02) * r + 1.383577518672690e+02) * r
                    - 3.066479806616007e+01) * r + 2.506628277459239) * q
            / (((((-5.447609879822406e+01 * r + 1.615858368580409e+02) * r - 1.556989798598866e+02) * r + 6.680131188771972e+01) * r
                    - 1.328068155288572e+01) * r + 1);
    }
}
