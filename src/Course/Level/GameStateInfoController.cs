namespace Segno.Game;

/// <summary>Reports moments around the start of a run to listeners, and stores the last reported moment.</summary>
public sealed class GameStateInfoController : Singleton<GameStateInfoController>
{
    public Signal<GameStateInfo> Raised = new();

    public GameStateInfo CurrentInfo { get; private set; } = GameStateInfo.Nono;

    public void Subscribe(Action<GameStateInfo> listener) => Raised += listener;

    public void Unsubscribe(Action<GameStateInfo> listener) => Raised -= listener;

    /// <summary>
    /// Reports a moment and stores it in <see cref="CurrentInfo"/>. Does nothing without listeners. `OnEnterLevel` and
    /// `OnGamePlayPillarsReadyStartDown` are not reported without a current level, or if the run starts from a checkpoint.
    /// </summary>
    public void Raise(GameStateInfo info)
    {
        if (!Raised.HasListeners) return;
        if (info is GameStateInfo.OnEnterLevel or GameStateInfo.OnGamePlayPillarsReadyStartDown)
        {
            var level = LevelsController.INSTANCE.CurrentLevel.OrNull();
            if (level == null || level.SavePoints.OrNull()?.rescuePoint != null) return;
        }

        CurrentInfo = info;
        Raised.Raise(info);
    }
}
