using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The golden pawn, the hero of the board game level.</summary>
/// <param name="White">The whites of the eyes.</param>
/// <param name="Dark">The pupils, and the drawing on the flat counter.</param>
internal sealed record GoldenPawn(Material Gold, Material Shine, Material White, Material Dark)
{
    /// <summary>The size of the standing pawn. Its height is <see cref="Height"/> times its size.</summary>
    public const float Size = 3.3f;
    public const float Height = 1.94f;

    private const float HeadHeight = 1.52f;
    private const float HeadSize = 0.84f;

    private static readonly Vector2[] Profile =
    [
        new(0, 0), new(0.58f, 0), new(0.61f, 0.07f), new(0.57f, 0.16f), new(0.47f, 0.22f), new(0.43f, 0.3f), new(0.36f, 0.42f), new(0.285f, 0.58f),
        new(0.235f, 0.76f), new(0.21f, 0.96f), new(0.23f, 1.02f), new(0, 1.06f),
    ];
    private static readonly Vector2[] Ruff = [new(0, 0), new(0.34f, 0.01f), new(0.41f, 0.05f), new(0.41f, 0.09f), new(0.33f, 0.13f), new(0, 0.15f)];
    private static readonly string Body = "Turned " + Ink.Shape(Profile);
    private static readonly string Collar = "Turned " + Ink.Shape(Ruff);

    /// <summary>
    /// Builds the pawn for a run. It is a flat counter until the time `stands`, in seconds. Then its face turns to the player, and its eyes look at the line.
    /// </summary>
    public SceneObject Build(SongMarks song, double stands)
    {
        const float counter = 6.3f;
        var pulse = 90f / song.Tempo;
        var pawn = new SceneObject("Golden pawn");
        pawn.Part("Sign", new(0, 0.2f, 0)).Leaves(stands, default, 0.01f)
            .Part("Throbs", default).Beats(0.1, pulse, (int)(stands / pulse), new(1.12f, 1, 1.12f))
            .Take(BoardPieces.Foot(counter, Gold, Dark)).Take(BoardPieces.Mark("Pawn", 1.1f * counter, Dark));
        var figure = BuildFigure(out var face);
        face.Add<LookAtHero>(static look => look.camera = true);
        foreach (var eye in face.Children)
        {
            eye.Answers(Blinks(song), static lid =>
            {
                lid.stretch = new(1, 0.05f, 1);
                lid.attack = 0.07f;
                lid.release = 0.15f;
            });
            eye.Child("Sight")!.Add<LookAtHero>(static look => look.hero = true);
        }

        pawn.Part("Stands", default).Flows(stands, 0.5f, isUpwards: true, Ease.OutBack).Take(figure);
        return pawn;
    }

    /// <summary>Builds the standing pawn. Its face looks ahead.</summary>
    public SceneObject BuildFigure(out SceneObject face)
    {
        var figure = new SceneObject("Figure");
        figure.Solid(Body, default, new(Size), Gold);
        figure.Solid(Collar, new(0, 1 * Size, 0), new(Size), Shine);
        figure.Solid("Torus 32", new(0, 0.2f * Size, 0), new(1.02f * Size, 0.3f * Size, 1.02f * Size), Shine);
        var head = figure.Part("Head", new(0, HeadHeight * Size, 0));
        head.Solid("Sphere 28", default, new(HeadSize * Size), Gold);
        face = head.Part("Face", default);
        foreach (var side in new[] { -1, 1 })
        {
            var eye = face.Part("Eye", new Vector3(0.155f * side, 0.07f, 0.33f) * Size);
            eye.Transform.LocalScale = new(0.27f * Size);
            eye.Solid("Sphere 16", default, new(1, 1.18f, 0.8f), White);
            eye.Part("Sight", default).Solid("Sphere 12", new(0, 0, 0.3f), new(0.56f, 0.62f, 0.4f), Dark);
        }

        return figure;
    }

    private static IEnumerable<PlayedNote> Blinks(SongMarks song)
    {
        const int beats = 7;
        for (var time = 2.1; time < song.End; time += beats * 60.0 / song.Tempo) yield return new(time, 0, 1);
    }
}
