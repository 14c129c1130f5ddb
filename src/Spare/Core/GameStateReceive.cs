namespace Segno.Game;

/// <summary>Raises a signal at chosen moments around the start of a run.</summary>
[ForLevels]
public sealed class GameStateReceive : Component
{
    [Authored] public List<GameStateInfo> gameStateInfo { get; set; } = [];

    /// <summary>
    /// If true, all moments raise the signal except those in <see cref="dontTriggerList"/>. If false, only those in `gameStateInfo` do.
    /// </summary>
    [Authored] public bool isUserDonnottrigger { get; set; }
    [Authored] public List<GameStateInfo> dontTriggerList { get; set; } = [];
    [Authored] public bool isSetFalseObjectOnInit { get; set; }
    [Authored] public Signal OnStateChanage { get; set; } = new();

    public void InitThis() => ResetThis();

    public void ResetThis() => Listen(GameStateInfoController.Instance.Raised, OnGameStateChancge);

    public void RemoveStateReceive() => GameStateInfoController.Instance.Unsubscribe(OnGameStateChancge);

    protected override void Awake() => ResetThis();

    protected override void Start()
    {
        if (isSetFalseObjectOnInit) SceneObject.IsActive = false;
    }

    private void OnGameStateChancge(GameStateInfo info)
    {
        if (isUserDonnottrigger ? !dontTriggerList.Contains(info) : gameStateInfo.Contains(info)) OnStateChanage.Raise();
    }
}
