namespace Segno.Game;

/// <summary>A task of the World Cup.</summary>
public sealed class WorldCupItem : TaskRow
{
    protected override TaskEvent Event => ActivityController.Instance.getFootballActivity();
    protected override Icon Piece => Icon.Ball;
    protected override string CountFormat => "{0}/{1}";

    // Any run will do, and the menu has them all.
    protected override bool HasWay(TaskType type) => true;
}
