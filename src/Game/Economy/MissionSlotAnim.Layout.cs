namespace Segno.Game;

public sealed partial class MissionSlotAnim
{
    private const float RowWidth = RunSheet.Inner;
    private const float RowHeight = 116;

    private const int MissionText = 52;

    /// <summary>
    /// Adds a row for a mission, in a holder of its own. The holder is inactive until the row is needed, and shrinks to nothing while the row leaves.
    /// </summary>
    internal static MissionSlotAnim Add(SceneObject column)
    {
        var holder = column.AddNode("Mission");
        holder.RectTransform.Size = new(RowWidth, RowHeight);
        var plate = holder.AddBlock("Slot", RowWidth, RowHeight);
        plate.TakesTouches = false;
        var row = plate.SceneObject;
        var slot = row.Add<MissionSlotAnim>(slot =>
        {
            slot.fadeInOut = true;
            slot.textAnim = false;
            slot.DeltaPos = new(80, 0);
            // The ring on the disc is visible only if the mission is completed.
            var ring = row.AddPill("Disc", 96, 96, Style.Ink.WithAlpha(0.35f)).AtStart(20).SceneObject;
            slot.fill = ring.AddPicture("ring", 96, 96, Style.Accent);
            slot.fill.Kind = ImageKind.FilledCircle;
            slot.diamontObjects = [ring.AddIcon(Icon.Diamond, 62, Style.Diamond).SceneObject];
            slot.crownObjects = [ring.AddIcon(Icon.Crown, 60, Style.Crown).SceneObject];
            slot.txt_descriptions = [row.AddLabel("", MissionText, bold: true).Within(280).AtStart(140, 16)];
            slot.txt_fill = [row.AddLabel("", 30, color: Style.QuietText).AtStart(142, -32)];
            var sum = row.AddRow(18).AtEnd(44);
            // The plus sign stands to the left of the number in every language.
            sum.FollowsReading = false;
            var reward = sum.SceneObject;
            reward.AddLabel("+", bold: true, color: Style.QuietText);
            slot.txt_rewards = [reward.AddLabel("", bold: true)];
            slot.coinAnimPosition = ItemModel.Add(reward, Icon.Coin, 76).Transform;
            slot.textChangeColor = [.. slot.txt_descriptions, .. slot.txt_rewards];
            slot.startColor = Style.QuietText;
            slot.endColor = Style.Text;
        });
        holder.IsActive = false;
        return slot;
    }
}
