namespace Segno.Game;

/// <summary>Snow that falls in certain game states, but only after the splash screen has started to close.</summary>
public sealed class ChristmasSnowParticles : ParticlesStateController
{
    protected override void Awake()
    {
        if (HeadphonesSplashPanel.Instance is { } splash) Listen(splash.OnHide, OnSplashHidden);
        base.Awake();
    }

    protected override void OnGameStateChanged(GameState state, object[] args)
    {
        if (HeadphonesSplashPanel.Instance is { IsShown: true }) StopParticles(true);
        else base.OnGameStateChanged(state, args);
    }

    private void OnSplashHidden()
    {
        HeadphonesSplashPanel.Instance?.OnHide.Remove(OnSplashHidden);
        base.OnGameStateChanged(GameController.Instance.CurrentState, []);
    }
}
