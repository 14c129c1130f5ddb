namespace Segno.Game;

// The song event as other screens show it, each in its place.
public sealed partial class ActivityController
{
    /// <summary>The art of the running event.</summary>
    internal ActivityImageManager Art => field?.levelName == needUnLockNeme ? field : field = new(needUnLockNeme);

    /// <summary>It gives a skin of its own.</summary>
    internal bool IsSpecialEvent => GetSpecialActivityLevel() is not (LevelInAppName.ComingSoon or LevelInAppName.ScoreMode);

    /// <summary>No activity is advertised outside its own entrances. <see cref="TaskEvent.IsActive"/> tells whether an event runs.</summary>
    public bool getIsShowActivity(ActivityType type = ActivityType.DESPACITO_ACTIVITY_TYPE) => false;

    /// <summary>Its event plays the song without a video, as far as the stage allows.</summary>
    internal bool IsPlayedFree(LevelInAppName level) => level == LevelInAppName.Despacito && level == needUnLockNeme && newDespactioController is not null;

    /// <summary>Into the event's level, as far as the stage allows. Whatever lends it ends with the run.</summary>
    internal void StartTrial()
    {
        Controller.Instance?.AddTempUnlockLevelsName(needUnLockNeme);
        LevelsController.INSTANCE.AseetBundleDetectJumpScene();
    }

    /// <summary>A place without a picture stays empty.</summary>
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

    /// <summary>The way into the event: one text in the menu and the shop; where the level can be tried, the mark of a video and the text.</summary>
    public void ActivityRefreshSpecialObject(SceneObject[] objects, UIState state)
    {
        if (state is UIState.MAIN or UIState.SHOP)
        {
            Write(objects[0], IsSpecialEvent ? "Collect pieces" : "get free");
            return;
        }

        if (state != UIState.TRYPLAY) return;
        var isOfTower = needUnLockNeme == LevelInAppName.TheWar && TowerController.Instance.GetOpenTower() != TowerName.None;
        var isFree = IsPlayedFree(needUnLockNeme);
        objects[0].IsActive = !isFree && !isOfTower;
        Write(objects[1], isOfTower ? "challenge" : isFree ? "Collect pieces" : "Trial");

        static void Write(SceneObject label, string key) => label.Get<Text>()!.Content = Translator.GetValidatedString(key);
    }
}
