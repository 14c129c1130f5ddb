namespace Segno.Game;

/// <summary>Tells listeners of the moments around the start of a run and keeps the last one.</summary>
public sealed class GameStateInfoController : Singleton<GameStateInfoController>
{
    /// <summary>Raised by <see cref="Raise"/>; components listen to it directly.</summary>
    public Signal<GameStateInfo> Raised = new();

    public GameStateInfo CurrentInfo { get; private set; } = GameStateInfo.Nono;

    public void Subscribe(Action<GameStateInfo> listener) => Raised += listener;

    public void Unsubscribe(Action<GameStateInfo> listener) => Raised -= listener;

    /// <summary>Without listeners the moment is not even kept. A run that goes on from a mark is neither entered anew nor started by pillars.</summary>
    public void Raise(GameStateInfo info)
    {
        if (!Raised.HasListeners) return;
        if (info is GameStateInfo.OnEnterLevel or GameStateInfo.OnGamePlayPillarsReadyStartDown)
        {
            var level = LevelsController.INSTANCE.CurrentLevel.OrNone();
            if (level == null || level.SavePoints.OrNone()?.rescuePoint != null) return;
        }

        CurrentInfo = info;
        Raised.Raise(info);
    }
}
