namespace Segno.Game;

/// <summary>
/// Saves what all levels share: main light and shadows, main camera with its follower, sky and gravity. Restores all of this when a level is unloaded.
/// When a level is reset, restores only the gravity.
/// </summary>
public sealed class StageSnapshot : Singleton<StageSnapshot>
{
    private Stage? usual;
    private Vector3? gravity;

    /// <summary>Saves the current values, unless values are already saved. Call this before a level's content is created.</summary>
    public void Lend() => usual ??= new();

    /// <summary>Saves the gravity that the level has set. Call this when the level's content is loaded.</summary>
    public void Begin() => gravity ??= Physics.Gravity;

    public void Reset()
    {
        if (gravity is { } begun) Physics.Gravity = begun;
    }

    public void TakeBack()
    {
        usual?.Restore();
        (usual, gravity) = (null, null);
    }

    // A copy of the shared values, made at the time of its creation.
    private sealed class Stage
    {
        private readonly Light? light = World.FindByTag("MainLight").OrNull()?.Get<Light>();
        private readonly Camera? camera = CameraHolder.INSTANCE?.MainCamera;
        private readonly CameraFollower? follower = CameraFollower.Instance;
        private readonly Material? sky = SceneLook.Sky;
        private readonly Vector3 gravity = Physics.Gravity;

        private readonly float shadowReach = EnvColorEffect.INSTANCE.OrNull()?.initShadowDistance ?? 1;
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
            if (EnvColorEffect.INSTANCE.OrNull() is { } colors) colors.initShadowDistance = shadowReach;
            if (follower != null) (follower.offset, follower.LerpSpeed) = following;
            if (light != null)
            {
                (light.IsEnabled, light.Shadows, light.Transform.LocalRotation) = (isLit, shadows, lightTurn);
                (light.Color, light.Intensity) = shine;
            }

            if (camera == null) return;
            camera.Clear = clear;
            (camera.IsOrthographic, camera.OrthographicSize, camera.FieldOfView) = lens;
            camera.ResetProjection();
        }
    }
}
