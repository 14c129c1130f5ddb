namespace Segno.Game;

/// <summary>Plays animations at chosen moments around the start of a run, also while its object is off.</summary>
[ForLevels]
public sealed class GameStatePlayAnimation : Component
{
    /// <summary>The last moment, whether it has an animation or not.</summary>
    public GameStateInfo CurrentGameState { get; private set; } = GameStateInfo.Nono;

    [Authored] public List<GameStateAnimationController> GameStateInfoList { get; set; } = [];

    /// <summary>Raised once for each entry of the moment; wire <see cref="PlayStateAnimation"/> to it.</summary>
    [Authored] public Signal OnStateChanage { get; set; } = new();

    public void InitThis() => ResetThis();

    public void ResetThis() => Listen(GameStateInfoController.Instance.Raised, OnGameStateChancge);

    public void RemoveStateReceive() => GameStateInfoController.Instance.Unsubscribe(OnGameStateChancge);

    [SceneCallable]
    public void PlayStateAnimation()
    {
        Log.Info("Play State Animation CurrentGameState:" + CurrentGameState);
        foreach (var entry in GameStateInfoList)
            if (entry.GameState == CurrentGameState && entry.Animator.OrNone() is { } animator) animator.Play(entry.AnimaName);
    }

    protected override void Awake() => ResetThis();

    private void OnGameStateChancge(GameStateInfo info)
    {
        CurrentGameState = info;
        foreach (var entry in GameStateInfoList)
            if (entry.GameState == info) OnStateChanage.Raise();
    }

    /// <summary>A moment and the animation that belongs to it.</summary>
    [Authored]
    public sealed class GameStateAnimationController
    {
        public GameStateInfo GameState { get; set; }
        public Animator? Animator { get; set; }
        public string AnimaName { get; set; } = "";
    }
}
