/*
 * Builds a column of four buttons at the start that drive the song event by hand: three act on its
 * controller, the last switches the game state.
 */
namespace Segno.Game;

/// <summary>Test buttons for the previous song event (<see cref="FadedActivityController"/>). They exist only if `isDebug` is true.</summary>
public sealed class ActivityTest : Component
{
    private const float Width = 340;

    [Authored] public bool isDebug;

    /// <summary>
    /// Looked up anew at each click, so a button does nothing while there is no controller.
    /// </summary>
    private static FadedActivityController? Faded => ActivityController.Instance.getNewFadedController();

    protected override void Start()
    {
        // Checked only here, so setting the flag later adds no buttons.
        if (!isDebug) return;
        var column = SceneObject.AddColumn(8).At(UiKit.Left, 20, 250).SceneObject;
        Add("Add a piece", static () => Faded?.AddCollected(1));
        Add("Claim the look", static () => Faded?.ClaimTaskReward(TaskType.BuyAssignSkin));
        Add("Page seen", static () => Faded?.MarkPageShown());
        Add("Open the page", static () => GameController.Instance.ChangeState(GameState.NEW_FADED));

        void Add(string text, Action clicked) => column.AddButton(text, clicked, width: Width);
    }
}
