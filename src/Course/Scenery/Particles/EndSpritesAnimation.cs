namespace Segno.Game;

/// <summary>Moves particles from point to point and shows a burst at the last point, for example for a firework rocket.</summary>
public sealed class EndSpritesAnimation : Obstacle
{
    private readonly List<Transform> Path = [];
    private List<ParticleSystem> particles = [];
    private Tween? PTween;
    private int pathCounter;

    /// <summary>The burst at the last point.</summary>
    [Authored] public ParticleSystem EndParcticle = null!;

    /// <summary>The material whose texture gives the particles their colour. Without a texture, they are white.</summary>
    [Authored] public Material? SpritesMat;
    [Authored] public SceneObject ParticlesContainer = null!;

    /// <summary>The object whose children are the points of the path, in order.</summary>
    [Authored] public SceneObject Points = null!;

    /// <summary>Speed in units a second.</summary>
    [Authored] public float RunSpeed;

    [SceneCallable]
    public void PlayAnimation()
    {
        pathCounter = 0;
        Path.Clear();
        foreach (var point in Points.Children) Path.Add(point.Transform);
        if (Path.Count == 0) return;
        ParticlesContainer.Transform.Position = Path[0].Position;
        var tint = SpritesMat?.Texture is { } picture and not RenderTexture ? picture.PixelAt(0, 0) : Color.White;
        particles = SceneObject.FindAll<ParticleSystem>();
        foreach (var system in particles)
        {
            system.StartColor = system.StartColorTo = tint;
            if (system != EndParcticle) system.Play(withChildren: false);
        }

        PlayNextStep();
    }

    public override void RestartObstacle()
    {
        foreach (var system in SceneObject.FindAll<ParticleSystem>()) system.Stop(withChildren: false);
        pathCounter = 0;
        StopMove();
        if (Path.Count > 0) ParticlesContainer.Transform.Position = Path[0].Position;
        base.RestartObstacle();
    }

    private void PlayNextStep()
    {
        StopMove();
        if (pathCounter + 1 < Path.Count)
        {
            var (place, next) = (ParticlesContainer.Transform, Path[++pathCounter].Position);
            PTween = Tween.Position(this, place, next, Maths.SafeRatio(Vector3.Distance(place.Position, next), RunSpeed))
                .SetEase(Ease.Linear)
                .OnComplete(PlayNextStep);
            return;
        }

        EndParcticle.Play(withChildren: false);
        foreach (var system in particles)
            if (system != EndParcticle) system.Stop(withChildren: false);
    }

    private void StopMove()
    {
        PTween?.Kill();
        PTween = null;
    }
}
