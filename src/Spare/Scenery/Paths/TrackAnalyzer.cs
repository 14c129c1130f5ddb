namespace Segno.Game;

/// <summary>Adds a track whose points are the averages of the points of all tracks below its object.</summary>
[ForLevels]
public sealed class TrackAnalyzer : Component
{
    private SceneObject? averageTrack;

    protected override void OnEnable()
    {
        if (SceneObject.Children.Count < 2) return;
        averageTrack.OrNull()?.DestroyNow();
        SceneObject[] tracks = [.. SceneObject.Children];
        averageTrack = tracks[0].Clone();
        averageTrack.Name = "AvarageTrack";
        foreach (var (i, point) in averageTrack.Children.Index())
        {
            var sum = Vector3.Zero;
            foreach (var track in tracks) sum += track.Children[i].Transform.Position;
            point.Transform.Position = sum / tracks.Length;
        }

        averageTrack.SetParent(SceneObject);
    }
}
