/*
 * Plays the routines of BookTable frame by frame and looks at what stands when they are over: the
 * title's size, the camera and the lettering. Play runs one routine to its end, so that the tests
 * can set one show after another.
 */
using System.Collections;
using System.Numerics;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Client.Tests.Ui;

public sealed class BookTableTests : World
{
    public override void Dispose()
    {
        // Screen is static, so a height left over from here would reach the next tests.
        Screen.Resize(new Vector2(1280, 720));
        base.Dispose();
    }

    [Theory]
    [InlineData(720)]
    [InlineData(960)]
    [InlineData(549)]
    public void The_title_fills_screens_of_every_shape(int height)
    {
        Screen.Resize(new Vector2(1280, height));
        var table = Place(new BookTable());
        Play(table, table.TurnPage());
        Play(table, table.ShowTitle());
        var book = table.SceneObject.GetBelow<PictureBook>(withInactive: true)!;
        var picture = book.PictureSize * new Vector2(book.Transform.Scale.X, book.Transform.Scale.Y);
        // Width and height must both fit within 1, so at 549 the picture measures 1280 by 549,
        // neither cut nor with a border.
        Assert.Equal(Screen.Size.X, picture.X, tolerance: 1);
        Assert.Equal(Screen.Size.Y, picture.Y, tolerance: 1);
    }

    [Fact]
    public void A_title_that_nobody_waits_for_any_more_still_comes()
    {
        var table = Place(new BookTable());
        var waiting = table.StartRoutine(table.ShowTitle());
        Step(5);
        // Stops the routine that waits, five frames in. The camera has lost its target later only
        // if the show went on by itself.
        table.StopRoutine(waiting);
        Step(200);
        Assert.Null(Field.Camera.Target);
    }

    [Fact]
    public void The_title_comes_back_after_the_book_was_opened()
    {
        var table = Place(new BookTable());
        Play(table, table.ShowTitle());
        Play(table, table.OpenBook());
        Assert.False(table.Lettering.SceneObject.IsActive);
        Play(table, table.ShowTitle());
        Assert.True(table.Lettering.SceneObject.IsActive);
        Assert.True(Field.SceneObject.IsActive);
    }

    private static LivingField Field => Components.All<LivingField>().Cast<LivingField>().Single();

    private static void Play(BookTable table, IEnumerator show)
    {
        var isOver = false;
        table.StartRoutine(Playing());
        StepUntil(() => isOver);
        Step(2);

        IEnumerator Playing()
        {
            // Yielding the show runs it to its end before the flag is set.
            yield return show;
            isOver = true;
        }
    }
}
