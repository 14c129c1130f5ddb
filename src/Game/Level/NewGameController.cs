namespace Segno.Game;

/// <summary>Leads a new player through the first minutes and decides when the rest of the game may show.</summary>
public sealed class NewGameController : Singleton<NewGameController>
{
    /// <summary>The very first game begins.</summary>
    public Signal<bool> NewGameInit = new();

    public const string DidFirstGameShownDataName = nameof(DidFirstGameShownDataName);

    public bool isFirst { get; private set; }

    /// <summary>Whether features come up step by step for this player.</summary>
    public bool UseNewGameController { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public bool CanShowLinesListInLevel => throw new NotImplementedException();
    public bool CanUseMissions => true;
    public bool CanUseEnergyTimer => throw new NotImplementedException();
    public bool CanShowRewardVideoLuckyBox => throw new NotImplementedException();
    public PlayerDataBool GetDidFirstGameShown => throw new NotImplementedException();

    public void Init() => throw new NotImplementedException();
}
