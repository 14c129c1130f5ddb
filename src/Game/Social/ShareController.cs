using static Segno.Game.GameState;

namespace Segno.Game;

/// <summary>Shares the result of a run: captures an image, shows it, and passes it to the platform with a short text.</summary>
public sealed class ShareController : Singleton<ShareController>
{
    private const float PreviewSeconds = 1;

    private AnimContainer? previewAnimation;
    private TextureImage? previewImage;
    private Texture? sheetTexture;
    private LevelBase? level;
    private bool sharePending;

    /// <summary>The square image of the current result; null if there is none.</summary>
    public Texture? ShareTexture { get; private set; }

    /// <summary>Whether the result screen shows the image before sharing starts. Never true with the current screens.</summary>
    public bool previewFirst { get; private set; }

    public void Initialize() => GameController.Instance.SubscribeStateWillChange(OnGameStateWillChange);

    /// <summary>Registers the part of the result screen that shows the image, and the animation of this part.</summary>
    public void RegisterSharePreview(AnimContainer? animation, TextureImage? image, bool previewFirst)
    {
        (previewAnimation, previewImage) = (animation, image);
        this.previewFirst = previewFirst;
    }

    public void Share()
    {
        if (previewFirst) Routine.RunForever(ShareRoutine());
        else TakeShareScreenshot();
    }

    /// <summary>Closes the preview when the player comes back to the game.</summary>
    public void OnPauseCall(bool paused)
    {
        if (!paused) FinishShare();
    }

    public void ClearShareTextures()
    {
        if (previewImage != null) previewImage.Texture = null;
        ShareTexture = sheetTexture = null;
        ScreenShotController.Existing.OrNull()?.ClearScreenshotTextures();
    }

    private void TakeShareScreenshot()
    {
        level = LevelsController.INSTANCE.CurrentLevel;
        if (level == null) return;
        var picture = level.PercentInfo.ActualPercent == 100 ? ShareImageDownloader.Instance.GetSharePicture(level) : null;
        ShareShot.Instance.Take(level, picture, OnScreenshotReady, static () => { });
    }

    private void OnScreenshotReady(Texture square, Texture? wide)
    {
        ShareTexture = square;
        sheetTexture = GameUtils.IsFacebookShareEnabled ? wide : square;
        if (previewImage != null) previewImage.Texture = square;
        if (!previewFirst) Routine.RunForever(ShareRoutine());
        else if (previewAnimation != null) previewAnimation.StartAnim();
    }

    private IEnumerator ShareRoutine()
    {
        if (previewAnimation != null) previewAnimation.StopAnim(false);
        if (level == null || AdsPlaybackController.Instance.IsChannelCn()) yield break;
        sharePending = true;
        GameController.Instance.ChangeState(SHAREPREVIEW_PANEL, false);
        yield return Wait.RealSeconds(PreviewSeconds);
        if (level != null) PluginManager.OpenSharePanel(ShareShot.Message(level), sheetTexture, ShareShot.Title, FinishShare);
    }

    private void FinishShare()
    {
        if (!sharePending) return;
        sharePending = false;
        GameController.Instance.CloseState(SHAREPREVIEW_PANEL, true);
    }

    private void OnGameStateWillChange(GameState current, GameState next, ref bool cancel)
    {
        if (next is LEVEL_PICK or MENU or TAP_TO_PLAY) ClearShareTextures();
        if (current == SHAREPREVIEW_PANEL) sharePending = false;
        if (next == GAME_OVER && current is GAMEPLAY or RESCUE or COINS_REWARD or MISSIONS_REWARD) previewFirst = false;
    }
}
