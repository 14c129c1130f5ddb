namespace Segno.Game;

/// <summary>Plays animations at chosen moments around the start of a run.</summary>
[ForLevels]
public sealed class GameStatePlayAnimation : Component
{
    /// <summary>The last moment that this component has received, even if no animation belongs to this moment.</summary>
    public GameStateInfo CurrentGameState { get; private set; } = GameStateInfo.Nono;

    [Authored] public List<GameStateAnimationController> GameStateInfoList { get; set; } = [];

    /// <summary>Raised when a moment in `GameStateInfoList` is reported. Connect <see cref="PlayStateAnimation"/> to this signal.</summary>
    [Authored] public Signal OnStateChanage { get; set; } = new();

    public void InitThis() => ResetThis();

    public void ResetThis() => Listen(GameStateInfoController.Instance.Raised, OnGameStateChancge);

    public void RemoveStateReceive() => GameStateInfoController.Instance.Unsubscribe(OnGameStateChancge);

    [SceneCallable]
    public void PlayStateAnimation()
    {
        Log.Info("Play State Animation CurrentGameState:" + CurrentGameState);
        foreach (var entry in GameStateInfoList)
            if (entry.GameState == CurrentGameState && entry.Animator.OrNull() is { } animator) animator.Play(entry.AnimaName);
    }

    protected override void Awake() => ResetThis();

    private void OnGameStateChancge(GameStateInfo info)
    {
        CurrentGameState = info;
        foreach (var entry in GameStateInfoList)
            if (entry.GameState == info) OnStateChanage.Raise();
    }

    /// <summary>An animation, and the moment around the start of a run at which it plays.</summary>
    [Authored]
    public sealed class GameStateAnimationController
    {
        public GameStateInfo GameState { get; set; }
        public Animator? Animator { get; set; }
        public string AnimaName { get; set; } = "";
    }
}
