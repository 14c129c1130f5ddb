/*
 * Puts the fog's distances, its colour and the camera's far clipping behind one shared object.
 * Distances and colour are separate tracks, with their own members to animate, pause, play and
 * kill. A change travels as a record struct, so whoever reads one holds a copy, and editing it
 * leaves the source as it was.
 */
namespace Segno.Game;

/// <summary>Changes the fog and keeps what the camera sees as deep as it is.</summary>
public sealed class FogEffects : Singleton<FogEffects>
{
    /// <summary>The view never ends before this distance.</summary>
    public float minCamClipPlane = 2;

    public static FogEffects INSTANCE => Instance;

    public float fogStart { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public float fogEnd { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Color fogColor { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    /// <summary>
    /// A struct handed out by value: to alter one part, take a copy using "with" and assign the
    /// whole, since setting a field on the property itself does not compile.
    /// </summary>
    public FogParams fogParams { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public float CameraFarClipMultipler { set => throw new NotImplementedException(); }
    public float FogAnimationPercent => throw new NotImplementedException();

    /// <summary>The change under way, for whoever wants to go on with it later.</summary>
    public FogDistParams LastFogDistParams => throw new NotImplementedException();
    public FogColorParams LastFogColorParams => throw new NotImplementedException();

    /// <summary>
    /// The position animTimePos is no constructor parameter of the record; it stays 0 unless set in
    /// an initializer, as in { animTimePos = 0.5f }, while a copy made using "with" keeps it.
    /// </summary>
    public void AnimateFog(FogDistParams fdp, Action? onCompleted) => throw new NotImplementedException();
    public void AnimateFog(float startDist, float maxDist, Action? onCompleted, float duration, Ease ease, float animationPosition, bool startWithLevel, bool saveParams) => throw new NotImplementedException();
    public void AnimateFogColor(FogColorParams fcp) => throw new NotImplementedException();
    public void AnimateFogColor(Color color, float duration, Ease ease, float animationPosition, bool startWithLevel, bool saveParams) => throw new NotImplementedException();
    public void PauseFogTweens() => throw new NotImplementedException();
    public void PlayFogTweens() => throw new NotImplementedException();
    public void PauseFogColorTweens() => throw new NotImplementedException();
    public void PlayFogColorTweens() => throw new NotImplementedException();
    public void KillFogTween() => throw new NotImplementedException();
    public void KillFogColorTween() => throw new NotImplementedException();
    public void ResetAnimations() => throw new NotImplementedException();
}
