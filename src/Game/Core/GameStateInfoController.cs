namespace Segno.Game;

/// <summary>Raises events around the start of a run, and stores the last event.</summary>
public sealed class GameStateInfoController : Singleton<GameStateInfoController>
{
    /// <summary>Raised for each moment by <see cref="Raise"/>.</summary>
    public Signal<GameStateInfo> Raised = new();

    public GameStateInfo CurrentInfo { get; private set; } = GameStateInfo.Nono;

    public void Subscribe(Action<GameStateInfo> listener) => Raised += listener;

    public void Unsubscribe(Action<GameStateInfo> listener) => Raised -= listener;

    /// <summary>
    /// Reports a moment of the start of a run and stores it in <see cref="CurrentInfo"/>. Does nothing without listeners. A run that starts from a
    /// checkpoint skips `OnEnterLevel` and `OnGamePlayPillarsReadyStartDown`.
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
