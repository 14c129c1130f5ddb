namespace Segno.Game;

/// <summary>Marks what stands on a course only for a player's first run.</summary>
[ForLevels]
public sealed class TutorialTarget : Component
{
    protected override void OnEnable()
    {
        if (!TutorialTrigger.UseTutorial || !LevelsController.INSTANCE.IsInTutorialMode) SceneObject.IsActive = false;
    }
}
