namespace Segno.Game;

/// <summary>A row for a task of the World Cup event.</summary>
public sealed class WorldCupItem : TaskRow
{
    protected override TaskEvent Event => ActivityController.Instance.getFootballActivity();
    protected override Icon Piece => Icon.Ball;
    protected override string CountFormat => "{0}/{1}";

    // The button of the video task plays a video. The buttons of the other three tasks lead to the menu.
    protected override bool HasWay(TaskType type) =>
        type is TaskType.WatchTheVideo or TaskType.UseHeart or TaskType.Checkpoint or TaskType.CustomsClearance;
}
