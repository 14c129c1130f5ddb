namespace Segno.Game;

public sealed partial class MissionSlotAnim
{
    private const float RowWidth = RunSheet.Inner;
    private const float RowHeight = 116;

    private const int MissionText = 54;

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
            slot.textAnim = false;
            slot.DeltaPos = new(80, 0);
            var ring = row.AddPicture("ring", 96, 96, Style.Track).At(UiKit.Left, 20).SceneObject;
            slot.fill = ring.AddPicture("ring", 96, 96, Style.Accent);
            slot.fill.Kind = ImageKind.FilledCircle;
            slot.diamontObjects = [ring.AddIcon(Icon.Diamond, 62, Style.Diamond).SceneObject];
            slot.crownObjects = [ring.AddIcon(Icon.Crown, 60, Style.Crown).SceneObject];
            slot.txt_descriptions = [row.AddLabel("", MissionText, bold: true).Within(280).At(UiKit.Left, 144)];
            slot.txt_fill = [row.AddLabel("", color: Style.QuietText).At(UiKit.Middle, 50)];
            row.AddLabel("+", MissionText, bold: true, color: Style.QuietText).At(UiKit.Right, -216);
            slot.txt_rewards = [row.AddLabel("", MissionText, bold: true).At(UiKit.Right, -112)];
            slot.coinAnimPosition = row.AddIcon(Icon.Coin, 68, Style.Coin).At(UiKit.Right, -28).Transform;
            slot.textChangeColor = [.. slot.txt_descriptions, .. slot.txt_rewards];
            slot.startColor = Style.QuietText;
            slot.endColor = Style.Text;
        });
        holder.IsActive = false;
        return slot;
    }
}
