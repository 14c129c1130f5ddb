namespace Segno.Game;

/// <summary>A task of the World Cup.</summary>
public sealed class WorldCupItem : TaskRow
{
    protected override TaskEvent Event => ActivityController.Instance.getFootballActivity();
    protected override Icon Piece => Icon.Ball;

    // Any run will do, and the menu has them all.
    protected override bool HasWay(TaskType type) => true;
}
