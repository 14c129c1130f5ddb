namespace Segno.Game;

/// <summary>Presents a level of the game for some seconds, with its model and a part of its song. Leaving early counts as not watched.</summary>
public sealed partial class VideoPage : Component
{
    private const float Seconds = 5;
    private const float TurnSpeed = 22;
    private const float SongFade = 0.8f;

    private Action<bool>? ended;
    private IDisposable? otherMusic;
    private SceneObject? controlBefore;

    // The model, which rotates in front of the camera.
    private SceneObject? turned;
    private float left = Seconds;

    internal static VideoPage Open(LevelBase level, Action<bool> ended)
    {
        var root = World.Build("Ads/VideoPage")!;
        var page = root.Get<VideoPage>()!;
        page.ended = ended;
        page.Present(level);
        World.Add(root);
        return page;
    }

    protected override void Awake()
    {
        controlBefore = InterfaceInput.Selected;
        otherMusic = MusicPlayer.Interrupt();
        Listen(App.Paused, HoldSong);
        // Add the handler to both lists, so that the back button leaves this page even while other handlers are blocked.
        BackButtonHandler.Add(Leave);
        BackButtonHandler.AddBackEveryOne(Leave);
    }

    protected override void Start()
    {
        // Keys press the selected control even if the page covers it, so select an object that does nothing.
        InterfaceInput.Selected = place;
        Tween.Alpha(this, content, 1, Style.Normal).SetRealTime();
        song.Play();
        Tween.Volume(this, song, 1, SongFade).SetRealTime();
    }

    protected override void Update()
    {
        if (turned != null) turned.Transform.Rotate(new(0, TurnSpeed * Clock.RealFrameTime, 0));
        if (ended is null || App.IsPaused) return;
        left = Math.Max(left - Clock.RealFrameTime, 0);
        ring.FillAmount = left / Seconds;
        ShowSeconds((int)MathF.Ceiling(left));
        if (left == 0) End(isWatched: true);
    }

    protected override void OnDestroy()
    {
        BackButtonHandler.Remove(Leave);
        BackButtonHandler.RemoveBackEveryOne(Leave);
        otherMusic?.Dispose();
    }

    private void Leave() => End(isWatched: false);

    private void HoldSong(bool isPaused)
    {
        if (isPaused) song.Pause();
        else song.Play();
    }

    // Reports the result once; presses during the fade are ignored.
    private void End(bool isWatched)
    {
        if (ended is not { } answer) return;
        ended = null;
        // Let the other music continue before the listener is called, because the listener may start its own music.
        otherMusic?.Dispose();
        UiSounds.Play(isWatched ? UiSound.Reward : UiSound.Close);
        if (controlBefore != null) InterfaceInput.Suggest(controlBefore);
        (done.IsActive, seconds.SceneObject.IsActive) = (isWatched, !isWatched);
        Tween.Volume(this, song, 0, Style.Normal).SetRealTime();
        Tween.Alpha(this, content, 0, Style.Normal).SetDelay(isWatched ? Style.Normal : 0).SetRealTime().OnComplete(SceneObject.Destroy);
        answer(isWatched);
    }
}
