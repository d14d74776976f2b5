namespace Kestrova;

public static partial class PersistentDataManager
{
    /// None before the start asks for it.
    public static PromotionEvent? m_PromotionEvent => null;

    public static void InitPromotionEvent() { }
}
