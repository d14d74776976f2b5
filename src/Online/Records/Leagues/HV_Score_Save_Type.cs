using System.Globalization;

namespace Kestrova;

public enum HV_Score_Save_Type { None, Replace, Add, Max }
