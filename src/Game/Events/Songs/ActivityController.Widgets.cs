namespace Segno.Game;

// The texts and images with which other screens show the song event.
public sealed partial class ActivityController
{
    /// <summary>The images of the running event.</summary>
    internal ActivityImageManager Art => field?.levelName == needUnLockNeme ? field : field = new(needUnLockNeme);

    /// <summary>Whether the second stage of the running event gives a skin. A player who owns the skin gets coins instead.</summary>
    internal bool IsSpecialEvent => GetSpecialActivityLevel() is not (LevelInAppName.ComingSoon or LevelInAppName.ScoreMode);

    /// <summary>Always returns false. Use <see cref="TaskEvent.IsActive"/> to find out whether an event is running.</summary>
    public bool getIsShowActivity(ActivityType type = ActivityType.DESPACITO_ACTIVITY_TYPE) => false;

    /// <summary>Whether the running event lets the player try this level without a video.</summary>
    internal bool IsPlayedFree(LevelInAppName level) => level == LevelInAppName.Despacito && level == needUnLockNeme && newDespactioController is not null;

    /// <summary>Returns to the menu and starts the event's level, after a download if necessary.</summary>
    internal void StartTrial()
    {
        Controller.Instance?.AddTempUnlockLevelsName(needUnLockNeme);
        LevelsController.INSTANCE.AseetBundleDetectJumpScene();
    }

    /// <summary>Sets the event's images for a screen. Images without a sprite become invisible.</summary>
    public void ActivityRefreshUI(Image[] images, UIState state)
    {
        var pictures = Art.ActivityImage;
        var sprite = newDespactioController is null ? null : state switch
        {
            UIState.MAIN => pictures.MainBanner,
            UIState.SHOP => pictures.ShopBanner,
            UIState.TRYPLAY => pictures.ThyBanner,
            UIState.ENDING => pictures.DebrisSprite,
            _ => null,
        };
        foreach (var (i, image) in images.Index())
        {
            image.Material = Art.ActivityMaterial;
            image.Sprite = sprite;
            image.IsEnabled = sprite is not null;
            if (state == UIState.ENDING && i > 0 && sprite is not null) image.SceneObject.RectTransform.Size = sprite.Size;
        }
    }

    public void ActivityRefreshlocalization(Text[] texts, UIState state)
    {
        foreach (var text in texts) text.Content = Translator.GetValidatedString(Art.Key(state == UIState.ENDING ? "puzzle" : "songinvite"));
    }

    /// <summary>
    /// Sets the text of the event's button on a screen. For `TRYPLAY`, also shows or hides the video icon of the button. Does nothing for `ENDING`.
    /// </summary>
    public void ActivityRefreshSpecialObject(SceneObject[] objects, UIState state)
    {
        if (state is UIState.MAIN or UIState.SHOP)
        {
            Write(objects[0], IsSpecialEvent ? "Enter" : "get free");
            return;
        }

        if (state != UIState.TRYPLAY) return;
        var isOfTower = needUnLockNeme == LevelInAppName.TheWar && TowerController.Instance.GetOpenTower() != TowerName.None;
        var isFree = needUnLockNeme == LevelInAppName.Despacito && !IsSpecialEvent;
        objects[0].IsActive = !isFree && !isOfTower;
        Write(objects[1], isOfTower ? "challenge" : isFree ? "Enter" : "Trial");

        static void Write(SceneObject label, string key) => label.Get<Text>()!.Content = Translator.GetValidatedString(key);
    }
}
