namespace Segno.Game;

/// <summary>An object that is visible on a course only during the tutorial.</summary>
[ForLevels]
public sealed class TutorialTarget : Component
{
    protected override void OnEnable()
    {
        if (!TutorialTrigger.UseTutorial || !LevelsController.INSTANCE.IsInTutorialMode) SceneObject.IsActive = false;
    }
}
