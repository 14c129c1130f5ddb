using System.Collections;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Plays the course of <see cref="CourseShow"/> again and again.</summary>
public sealed class CourseShowRun : Component
{
    private const float Pause = 2;

    [Authored] public LevelBase Level = null!;

    protected override void Start()
    {
        SceneLook.IsFogOn = true;
        CameraHolder.UsePosAnimation = false;
        World.FindByTag("CameraFollower", includeInactive: true)!.IsActive = true;
        // A level finds its start position only in scene files. This course is built in code, so its start position is set here.
        Listen(LevelBase.LevelLoadedEvent, static level =>
            level.StartPosition = level.InitStartPosition = level.SceneObject.FindAll<PlayerPosition>().Find(static place => place is not SavePosition));
        Run(Play());
    }

    private IEnumerator Play()
    {
        var levels = LevelsController.INSTANCE;
        levels.CurrentLevel = Level;
        Level.LoadResources(Show);
        while (true)
        {
            yield return Wait.Until(() => Level.IsInited);
            StartAnimation.Instance?.PlayAnimationDown();
            yield return Wait.Until(() => Level.CanStart);
            levels.PlayLevel();
            yield return Wait.Until(static () => GameController.Instance.CurrentState != GameState.GAMEPLAY);
            yield return Wait.Seconds(Pause);
            Show();
        }

        void Show() => levels.ShowLevel(Level, true, GameState.LEVEL_PICK);
    }
}
