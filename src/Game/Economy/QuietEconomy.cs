namespace Segno.Game;

/// <summary>The gems of an event; no event runs.</summary>
public sealed class SpecialGemsController : Singleton<SpecialGemsController>
{
    public void Inits() { }
    public void Init() { }
    public void Increase(int count) { }
    public int GemsByVideoOnMenu => 0;
}

/// <summary>A gem of an event on the course.</summary>
public sealed class SpecialGemTrigger : Component;

/// <summary>The gift that an event's gems fill; no event runs.</summary>
public sealed class SpecialGiftController : Singleton<SpecialGiftController>
{
    public bool isEventAvailable => false;

    public void Inits() { }
    public void Init() { }
    public void OnDestroyCall() { }
}

/// <summary>Another way for energy to come back, switched off.</summary>
public sealed class EnergyRestoreNewController : Singleton<EnergyRestoreNewController>
{
    public static Signal<double> EnergyRestoreNewChanageByTime = new();

    public bool IsUseNew => false;

    /// <summary>The screen for players without energy.</summary>
    public GameState OfferState => IsUseNew ? GameState.ENERGYRESTORE_PANEL : GameState.GET_CUBES;
    public double SecondsLeft => -1;
    public int RestoreAmount => 15;

    public void Initialize2() { }
    public void Initialize3() { }
    public void Tick() { }
    public void Shutdown() { }
}

/// <summary>Tells that the energy is full again.</summary>
public sealed class EnergyRefillPopUp : Component
{
    public static void Show() { }
}
