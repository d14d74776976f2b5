namespace Kestrova;

/// <summary>A line of a table: what was counted, and how many there are.</summary>
public sealed class StatSlotScript : Component
{
    /// <summary>What was counted, such as boosters in stock.</summary>
    Text m_AchivementName = null!;
    Text m_AchivementAmount = null!;

    public static StatSlotScript Build(SceneObject table)
    {
        var line = table.Row().Named("StatInfoSlot");
        return line.Add<StatSlotScript>(slot =>
        {
            slot.m_AchivementName = line.Text("", colour: Look.SecondaryText).Grow();
            slot.m_AchivementAmount = line.Text("", Font.Emphasis).Named("Amount");
        });
    }

    public void PopulateSlot(string nameKey, string sAmount)
    {
        m_AchivementName.Value = nameKey;
        m_AchivementAmount.Value = sAmount;
    }
}
