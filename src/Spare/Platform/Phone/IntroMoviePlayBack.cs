namespace Segno.Game;

/// <summary>Requests the opening film at the first start of the game.</summary>
public sealed class IntroMoviePlayBack : Component
{
    private const string TutorialVideoPlayed = nameof(TutorialVideoPlayed);

    [Authored] public string MoviePath = "";
    [Authored] public Color BackgroundColor = Color.Black;
    [Authored] public MovieControls ControlMode;

    /// <summary>The splash screen, which is hidden for the film.</summary>
    [Authored] public SceneObject? HeadphonesSplashScreen;

    public void PlayTutorialIntro()
    {
        if (PlayerDataStore.Instance.GetBool(TutorialVideoPlayed, false)) return;
        if (HeadphonesSplashScreen != null) HeadphonesSplashScreen.IsActive = false;
        // Store this before the film, so that it is not shown again if the player closes the game meanwhile.
        PlayerDataStore.Instance.SetBool(TutorialVideoPlayed, true);
        PlayNow();
    }

    [SceneCallable] public void PlayNow() => MoviePlayer.PlayFullScreen(MoviePath, BackgroundColor, ControlMode);

    protected override void Start() => PlayTutorialIntro();
}
