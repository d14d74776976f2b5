namespace Kestrova;

/// <summary>
/// Nothing in the game uses this. A page of cards behind a tab. Where they all fit they stand in the middle, else they begin at their start and
/// scroll.
/// </summary>
public class UITabPanel : Component
{
    /// <summary>Room that the cards leave at the edges.</summary>
    const float WidthOffSet = 50;

    public ScrollView m_scrollRect = null!;
    public bool m_isChangePivot = true;

    /// <summary>Called when the tab is shown. Centres the cards, or lets them scroll if they don't all fit.</summary>
    public virtual void UpdateCard() => After(0.1f, ChangeContainerPivot);

    /// <summary>Places cards again that are there already.</summary>
    public void OnRefreshTabPanel() => After(0.01f, ChangeContainerPivot);

    /// <summary>Called when the tab, or the whole screen, is left.</summary>
    public virtual void OnExit(bool screenExit) { }

    /// <summary>Centres the cards, or lets them scroll if they don't all fit.</summary>
    protected void ChangeContainerPivot()
    {
        if (!m_isChangePivot)
            return;

        var cards = m_scrollRect.Content.Get<Rectangle>()!;
        var freeRoom = m_scrollRect.Rect.Size - new Vector2(WidthOffSet) - cards.Size;
        var fits = (m_scrollRect.Horizontal ? freeRoom.X : freeRoom.Y) >= 0;
        m_scrollRect.Offset = Vector2.Zero;
        m_scrollRect.On = !fits;
        if (m_scrollRect.Horizontal)
            cards.Left = fits ? null : 0;
        else
            cards.Top = fits ? null : 0;
    }
}
