namespace Segno.Game;

/// <summary>The look of a level when it begins, wherever that is written down.</summary>
public interface IStartLook
{
    float FogMaxDistOnStart { get; }
    float FogMinDistOnStart { get; }

    /// <summary>The view ends at this many times the fog's distance.</summary>
    float CameraFarClipMultipler { get; }
    GameCharacter.DIRECTION StartDirection { get; }

    /// <summary>Colours given in a scene; they go before those of the tables.</summary>
    ColorSetEditor? StartColorSet { get; set; }

    ColorSet? getColorSet();
}

/// <summary>Puts the first look of a level in place.</summary>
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
