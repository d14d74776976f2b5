using System.Globalization;

namespace Kestrova;

public enum HV_Score_Order_Type { None, Ascending, Descending, Max }
