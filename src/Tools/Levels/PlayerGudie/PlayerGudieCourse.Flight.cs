using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The flight of the line up to the books.
internal sealed partial class PlayerGudieCourse
{
    private Spot WalrusOnBooks => course.On(BooksFrom).Straight.Moved(-20, 8).Up(-BooksHeight);

    // The time at which the lighthouse begins to fly to the walrus.
    private double Borrowed => course.Bar(22) + 2 * beat;

    // The walrus has borrowed the lighthouse. It strikes a ruler with it, which throws the line up to the books.
    private void ThrowWithWalrus()
    {
        const float lean = -12, share = 0.3f;
        var walrus = Meet(new(WalrusOnBooks, 2.4f, course.Bar(21), Borrowed, course.Bar(26) + 2 * beat)
        {
            Move = static body => body.Part("Leans", default, new(lean, 0, 0)),
            Nods = [Throw],
        });
        var tower = walrus.Gap.Part("Lighthouse", new(0, 0.4f, 0), new(180 - lean, 0, 0)).Grows(Borrowed + LighthouseFlight - 0.05, 0.1f).Part("Size", default);
        tower.Transform.LocalScale = new(share);
        BuildTower(tower);
        // The line leaves the view of the walrus soon after the throw.
        walrus.Stares(Throw + 0.5);
        LaySeesaw();
        MarkFlight();
    }

    // A ruler on a rubber. The walrus strikes its upper end, and the lower end throws the line.
    private void LaySeesaw()
    {
        const float slope = 14;
        var (from, to) = (course.On(Throw).Place, WalrusOnBooks.Place + new Vector3(2.4f, BooksHeight, -11));
        var middle = ((from + to) / 2) with { Y = from.Y - PathHeight };
        var piece = new SceneObject("Seesaw");
        piece.Solid("Cube", new(0, 0.8f, 0), new(3, 1.6f, 2), paints.Roof);
        piece.Solid("Cube", new(0, 0.8f, 0), new(3.1f, 1.62f, 0.8f), paints.White);
        piece.Part("Ruler", new(0, 1.7f, 0), new(-slope, 0, 0)).Ticks(Throw - 0.04, 0.16f, 1, new(2 * slope, 0, 0), Ease.OutBack).Take(Ruler(15, 3.4f));
        course.KeepFree(middle, 8, 0);
        // Nothing stands below the flight.
        for (var time = Throw; time < BooksFrom; time += 0.2) course.KeepFree(course.On(time).Place, 6, 0);
        course.Put(piece, new(Throw - 3, middle, MathF.Atan2(to.X - from.X, to.Z - from.Z) * Maths.Degrees));
    }

    // Chalk dots below the line's flight. Each disappears when the line passes.
    private void MarkFlight()
    {
        const double every = 0.12;
        const float below = 2.1f;
        var dots = new SceneObject("Dots");
        for (var time = Throw + every; time < BooksFrom - every; time += every)
            dots.Part("Dot", course.On(time).Up(course.LeapAt(time) - below).Place).Grows(time - Foresight, 0.2f)
                .Part("Taken", default).Leaves(time, default, 0.02f).Solid("Sphere 8", default, new(0.7f), paints.Line);
        course.Put(dots, course.On(Throw).Straight with { Place = default });
    }
}
