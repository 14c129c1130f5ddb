namespace Segno.Game;

public sealed partial class MissionSlotAnim
{
    private const float RowWidth = RunSheet.Inner;
    private const float RowHeight = 88;

    /// <summary>
    /// Adds a row for a mission, in a holder of its own. The holder is inactive until the row is needed, and shrinks to nothing after the row has
    /// left.
    /// </summary>
    internal static MissionSlotAnim Add(SceneObject column)
    {
        var holder = column.AddNode("Mission");
        holder.RectTransform.Size = new(RowWidth, RowHeight);
        var row = holder.AddBlock("Slot", RowWidth, RowHeight).SceneObject;
        var slot = row.Add<MissionSlotAnim>(slot =>
        {
            slot.fadeInOut = true;
            // The result screen leaves no time to type the text letter by letter.
            slot.textAnim = false;
            slot.DeltaPos = new(80, 0);
            var ring = row.AddPicture("ring", 76, 76, Style.Surface).At(UiKit.Left, 12).SceneObject;
            slot.fill = ring.AddPicture("ring", 76, 76, Style.Accent);
            slot.fill.Kind = ImageKind.FilledCircle;
            slot.diamontObjects = [ring.AddIcon(Icon.Diamond, 42, Style.Diamond).SceneObject];
            slot.crownObjects = [ring.AddIcon(Icon.Crown, 42, Style.Crown).SceneObject];
            slot.txt_descriptions = [row.AddLabel("", bold: true).Within(300).At(UiKit.Left, 116)];
            slot.txt_fill = [row.AddLabel("", color: Style.QuietText).At(UiKit.Middle, 40)];
            row.AddLabel("+", bold: true, color: Style.QuietText).At(UiKit.Right, -190);
            slot.txt_rewards = [row.AddLabel("", bold: true).At(UiKit.Right, -96)];
            slot.coinAnimPosition = row.AddIcon(Icon.Coin, 56, Style.Coin).At(UiKit.Right, -24).Transform;
            slot.textChangeColor = [.. slot.txt_descriptions, .. slot.txt_rewards];
            slot.startColor = Style.QuietText;
            slot.endColor = Style.Text;
        });
        holder.IsActive = false;
        return slot;
    }
}
