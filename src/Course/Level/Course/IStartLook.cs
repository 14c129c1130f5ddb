namespace Segno.Game;

/// <summary>The initial colours, fog and direction of a level, from its scene or from the game's tables.</summary>
public interface IStartLook
{
    float FogMaxDistOnStart { get; }
    float FogMinDistOnStart { get; }

    /// <summary>The camera's far plane as a multiple of the fog's end distance.</summary>
    float CameraFarClipMultipler { get; }
    GameCharacter.DIRECTION StartDirection { get; }

    /// <summary>Colours from the level's scene; they override those of the game's tables.</summary>
    ColorSetEditor? StartColorSet { get; set; }

    ColorSet? getColorSet();
}

/// <summary>Applies the initial appearance of a level.</summary>
public static class StartLook
{
    public static void PreInit(this IStartLook look)
    {
        ShowColors(look);
        FogEffects.INSTANCE.AnimateFog(look.FogMinDistOnStart, look.FogMaxDistOnStart, null, 0, Ease.InOutSine, 0, false, true);
    }

    public static void Init(this IStartLook look, float colorChangeDuration)
    {
        ShowColors(look);
        FogEffects.INSTANCE.CameraFarClipMultipler = look.CameraFarClipMultipler;
    }

    private static void ShowColors(IStartLook look) => EnvColorEffect.INSTANCE?.Show(look.getColorSet(), 0, 0);
}
