using System.Globalization;

namespace Segno.Game;

/// <summary>
/// The first daily task on the result screen. Shows its progress or the points to take, and disappears for the day after they are taken.
/// </summary>
public sealed class TaskTodayResult : Component
{
    private const float Height = 190;

    public void OnButtonReward()
    {
        TaskController.Instance.Claim(TaskCategory.Five);
        RedAniScoreMode.Instance?.CheckRedPoint();
        SceneObject.Destroy();
    }

    internal static SceneObject Make(float width)
    {
        var tasks = TaskController.Instance;
        var root = SceneObject.Rect("TaskTodayResult");
        root.RectTransform.Size = new(width, Height);
        root.IsActive = !tasks.IsTakenToday(TaskCategory.Five) && tasks.GetCurrentTask(TaskCategory.Five) is not null;
        if (!root.IsActive) return root;

        var task = tasks.GetCurrentTask(TaskCategory.Five)!;
        tasks.GetTaskValue(task, out var have, out var need);
        // Only a finished task can be pressed, so only its card looks like a button.
        var isOpen = have < need;
        var face = isOpen ? root.AddTray("Card", width, Height) : root.AddSheet("Card", width, Height);
        face.SceneObject.AddLabel(tasks.GetTaskTitle(task), 40, bold: true).Sized(width - 48, 88).At(UiKit.Top, 0, -16);
        if (isOpen)
        {
            var row = face.SceneObject.AddRow(20).At(UiKit.Bottom, 0, 26).SceneObject;
            row.AddBar(width - 210).FillAmount = Maths.SafeRatio(have, need);
            row.AddLabel($"{need}", Style.Small, bold: true);
        }
        else
        {
            var view = root.Add<TaskTodayResult>();
            face.MakeButton(view.OnButtonReward);
            var points = face.SceneObject.AddPill("Points", 240, 68, Style.Accent).At(UiKit.Bottom, 0, 20);
            points.TakesTouches = false;
            var row = points.SceneObject.AddRow(12).SceneObject;
            row.AddIcon(Icon.Star, 40, Style.Ink);
            row.AddLabel(task.score.ToString(CultureInfo.CurrentCulture), bold: true, color: Style.Ink);
        }

        return root;
    }
}
