namespace Segno.Game;

/// <summary>Plays the film that opens the game, at the very first start only.</summary>
public sealed class IntroMoviePlayBack : Component
{
    private const string TutorialVideoPlayed = nameof(TutorialVideoPlayed);

    [Authored] public string MoviePath = "";
    [Authored] public Color BackgroundColor = Color.Black;
    [Authored] public MovieControls ControlMode;

    /// <summary>Makes way for the film.</summary>
    [Authored] public SceneObject? HeadphonesSplashScreen;

    public void PlayTutorialIntro()
    {
        if (PlayerDataStore.Instance.GetBool(TutorialVideoPlayed, false)) return;
        if (HeadphonesSplashScreen != null) HeadphonesSplashScreen.IsActive = false;
        // Before the film, so that it is not shown again when the player closes the game over it.
        PlayerDataStore.Instance.SetBool(TutorialVideoPlayed, true);
        PlayNow();
    }

    [SceneCallable] public void PlayNow() => MoviePlayer.PlayFullScreen(MoviePath, BackgroundColor, ControlMode);

    protected override void Start() => PlayTutorialIntro();
}
