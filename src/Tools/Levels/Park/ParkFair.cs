using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Paintings of the fair around the pig: the carousel, painted flowers and the moon.</summary>
internal sealed class ParkFair(ParkPaints paints, CarouselPole pole)
{
    /// <summary>Draws the edge of the carousel's roof along the top of the page.</summary>
    public void AddRoof(SceneObject page)
    {
        const float width = 2.8f, edge = 8.5f;
        for (var i = -7; i <= 7; i++)
        {
            var paint = i % 2 == 0 ? paints.Flower : paints.White;
            page.Draw(3, paint, [new(width * (i - 0.5f), 12),
                .. Soft(new(width * (i - 0.5f), edge), new(width * i, edge - 0.9f), new(width * (i + 0.5f), edge)), new(width * (i + 0.5f), 12)]);
            page.Draw(4, paints.Gleam, Oval(width * (i - 0.5f), edge, 0.5f, 0.5f));
        }
    }

    /// <summary>Draws painted flowers at both sides of a wide window. They grow from the height `ground`.</summary>
    public void AddFlowers(SceneObject page, float ground, float size = 1)
    {
        foreach (var side in Pages.Sides)
        {
            AddFlower(page.Sized(side * size, new(9.4f * side, ground, 0)));
            AddFlower(page.Sized(-0.7f * side * size, new(15.4f * side, ground, 0)));
        }
    }

    /// <summary>Draws a painted flower that grows from the origin.</summary>
    public void AddFlower(SceneObject plant)
    {
        const float height = 7.2f;
        plant.AddLimb(2, paints.Scroll, new(0, -0.4f, 0.5f), new(0.2f, 3, 0.4f), new(0, height, 0.3f));
        plant.DabBoth(2, paints.Scroll, 1.5f, new(3, 4), new(2.7f, 1.6f), new(0.1f, 0));
        plant.DabBoth(2, paints.Scroll, 0.9f, new(1.8f, 5.2f), new(1.5f, 3.8f), new(0.1f, 2.8f));
        plant.Part("Flower", new(0, height, 0)).DrawAll(2, paints.Scroll, Commas.Petals(8, 2.3f, 1.1f));
        plant.Draw(3, paints.Page, Oval(0, height, 0.9f, 0.9f));
    }

    /// <summary>Draws a crescent moon around the origin.</summary>
    public void AddMoon(SceneObject moon)
    {
        moon.Draw(1, paints.White, Disc(default, 1));
        moon.Draw(2, paints.Page, Disc(new(0.5f, 0.25f), 0.86f));
    }

    /// <summary>Draws swans on poles at both sides of a wide window.</summary>
    /// <param name="shift">The height of the inner swans above the outer ones.</param>
    public void AddSwans(SceneObject page, float shift)
    {
        foreach (var side in Pages.Sides)
            foreach (var (x, y) in new[] { (8.8f, shift / 2), (15.4f, -shift / 2) })
            {
                pole.Add(page, 1, false, new(x * side, -1.5f), new(x * side, 4), new(x * side, 11));
                AddSwan(page.Sized(-1.05f * side, new(x * side, 3.8f + y, -0.1f)));
            }
    }

    /// <summary>Draws the carousel from afar. The place of the pig is empty.</summary>
    public void AddCarousel(SceneObject carousel)
    {
        const float eaves = 10, half = 8;
        foreach (var x in new[] { -6, -2, 2, 6 })
        {
            pole.Add(carousel, 2, false, new(x, 0.2f), new(x, 4), new(x, eaves));
            if (x != 2) AddSwan(carousel.Sized(x < 0 ? 0.9f : -0.9f, new(x, 4.4f + 0.4f * (x % 4), -0.1f)));
        }

        carousel.Draw(3, paints.Gold, Box(-half, half, -0.1f, 0.7f));
        for (var i = 0; i < 5; i++)
        {
            var (left, right) = (-half + 3.2f * i, -half + 3.2f * (i + 1));
            carousel.DrawCurved(8, i % 2 == 0 ? paints.Flower : paints.White,
                Ink.Shape([new(0.1f * left, eaves + 4.6f), .. Soft(new(left, eaves), new((left + right) / 2, eaves - 1), new(right, eaves)),
                    new(0.1f * right, eaves + 4.6f)]));
        }

        carousel.Draw(9, paints.Gleam, Oval(0, eaves + 4.8f, 1.6f, 1.6f));
    }

    // Draws a swan around the origin. It looks to the right.
    private void AddSwan(SceneObject swan)
    {
        swan.Dab(5, paints.Scroll, 3, new(1.2f, -0.6f), new(-1, -1), new(-3.2f, 0.9f));
        swan.DrawCurved(5, paints.Scroll,
            Ink.Stroke(Curve(new(1.8f, -0.8f, 1.2f), new(2.3f, 0.8f, 0.9f), new(1.2f, 2, 0.7f), new(1.6f, 3.1f, 0.8f), new(2.3f, 2.9f, 0.8f),
                new(3.1f, 2.3f, 0.1f))));
        foreach (var (y, length) in new[] { (0.2f, 3f), (-0.5f, 2.4f), (-1.1f, 1.6f) })
            swan.Dab(6, paints.Page, 0.4f, new(1, y), new(1 - 0.5f * length, y - 0.1f), new(1 - length, y + 0.5f));
    }
}
