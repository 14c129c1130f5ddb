namespace Segno.Game;

/// <summary>Raises a signal at chosen moments around the start of a run, even while its object is inactive.</summary>
[ForLevels]
public sealed class GameStateReceive : Component
{
    [Authored] public List<GameStateInfo> gameStateInfo { get; set; } = [];

    /// <summary>Whether all moments count except those of <see cref="dontTriggerList"/>.</summary>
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
