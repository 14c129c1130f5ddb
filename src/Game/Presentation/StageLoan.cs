namespace Segno.Game;

/// <summary>
/// The stage that all levels share: main light and shadows, main camera with its follower, sky and gravity. A level may change them as it likes, and whoever in
/// it saves and restores a value may do so too: each reset brings back what its content had made of them once it was loaded, and after it has
/// left everything is as it was before it came. Colours of light and fog are no part of a reset, since each start shows its colour set.
/// </summary>
public sealed class StageLoan : Singleton<StageLoan>
{
    private Stage? usual;
    private Stage? begun;

    /// <summary>Before any content of a level is there.</summary>
    public void Lend() => usual ??= new();

    /// <summary>The content has arranged everything for its runs.</summary>
    public void Begin() => begun ??= new();

    public void Reset() => begun?.Restore();

    public void TakeBack()
    {
        usual?.Restore();
        usual?.RestoreLens();
        (usual, begun) = (null, null);
    }

    // As it is when this is made.
    private sealed class Stage
    {
        private readonly Light? light = World.FindByTag("MainLight").OrNone()?.Get<Light>();
        private readonly Camera? camera = CameraHolder.INSTANCE?.MainCamera;
        private readonly CameraFollower? follower = CameraFollower.Instance;
        private readonly Material? sky = SceneLook.Sky;
        private readonly Vector3 gravity = Physics.Gravity;

        private readonly float shadowReach = EnvColorEffect.INSTANCE.OrNone()?.initShadowDistance ?? 1;
        private readonly bool isLit;
        private readonly LightShadows shadows;
        private readonly Quaternion lightTurn;
        private readonly (Color Color, float Intensity) shine;
        private readonly CameraClear clear;
        private readonly (bool IsOrthographic, float Size, float FieldOfView) lens;
        private readonly (Vector3 Offset, Vector3 Speed) following;

        public Stage()
        {
            if (light != null)
            {
                (isLit, shadows) = (light.IsEnabled, light.Shadows);
                lightTurn = light.Transform.LocalRotation;
                shine = (light.Color, light.Intensity);
            }

            if (camera != null) (clear, lens) = (camera.Clear, (camera.IsOrthographic, camera.OrthographicSize, camera.FieldOfView));
            if (follower != null) following = (follower.offset, follower.LerpSpeed);
        }

        public void Restore()
        {
            (SceneLook.Sky, Physics.Gravity) = (sky, gravity);
            if (light != null) (light.IsEnabled, light.Shadows, light.Transform.LocalRotation) = (isLit, shadows, lightTurn);
            if (EnvColorEffect.INSTANCE.OrNone() is { } colors) colors.initShadowDistance = shadowReach;
            if (camera != null) camera.Clear = clear;
            if (follower != null) (follower.offset, follower.LerpSpeed) = following;
        }

        // The view itself stays through resets: a level that changes it sets it at each start.
        public void RestoreLens()
        {
            if (light != null) (light.Color, light.Intensity) = shine;
            if (camera == null) return;
            (camera.IsOrthographic, camera.OrthographicSize, camera.FieldOfView) = lens;
            camera.ResetProjection();
        }
    }
}
