/*
 * Checks what the client takes from the device: links that open the game, and pictures the player
 * chooses. Picture selections finish over later steps, so the tests step the world before they
 * look at the result.
 */
using Qel.Engine;

namespace Qel.Client.Tests;

public sealed class DeviceTests : World
{
    [Fact]
    public void A_link_that_starts_the_game_is_kept_until_it_is_used()
    {
        CustomScheme.SetUrlSchemes(["other://b"]);
        Platform.LaunchLink = "zuv.nimb://a";
        Assert.True(CustomScheme.Analyze());
        // The first call took the launch link over into the list, so a second one finds nothing
        // new.
        Assert.False(CustomScheme.Analyze());
        Assert.Equal("zuv.nimb://a", CustomScheme.FindUrlScheme("zuv.nimb"));
        // The scheme has to match as a whole; a mere beginning of it finds nothing.
        Assert.Null(CustomScheme.FindUrlScheme("zuv"));
        CustomScheme.RemoveUrlScheme("zuv.nimb://a");
        Assert.Equal(["other://b"], CustomScheme.GetUrlSchemes());
    }

    [Fact]
    public void Who_waits_for_a_picture_is_answered_also_without_a_window()
    {
        var selection = QelFileSelectorPlugin.ShowImageSelector("Icon");
        var waiting = Place(new QelBehaviour()).StartRoutine(selection)!;
        Assert.False(waiting.IsOver);
        Step(2);
        // The selection ends as an error and not as cancelled, so a routine that waits for it goes
        // on.
        Assert.Equal((true, true, false), (waiting.IsOver, selection.Error, selection.Cancel));
    }

    [Theory]
    [InlineData("", " bytes is null.")]
    [InlineData("no picture", "texture.LoadImage Error.")]
    public void A_file_that_is_no_picture_says_why(string contents, string error)
    {
        // An empty file is refused before the picture reader sees it, so only the other case logs.
        if (contents.Length > 0)
            ExpectLog("A picture can't be read");
        var path = Path.Combine(Folders.Data, "chosen.png");
        File.WriteAllText(path, contents);
        var system = QelFileSelectorPlugin.ChooseFile;
        QelFileSelectorPlugin.ChooseFile = (_, _, answer) => answer(new FileChoice(path));
        var selection = QelFileSelectorPlugin.ShowImageSelector("Icon");
        // The chooser is static and is called within ShowImageSelector, so it can be put back at
        // once.
        QelFileSelectorPlugin.ChooseFile = system;
        StepUntil(() => selection.Error);
        Assert.Equal((error, null), (selection.ErrorMessage, selection.Texture));
    }

    [Fact]
    public void A_picture_is_squeezed_and_its_clear_parts_lend_no_colour()
    {
        byte[] red = [255, 0, 0, 255], blue = [0, 0, 255, 255], clearGreen = [0, 255, 0, 0];
        var small = QelFileSelectorPlugin.ResizeTexture2D(new Texture(4, 1, [.. red, .. clearGreen, .. blue, .. blue]), 2, 2);
        // Colours are weighted by alpha: red and clear green give pure red with alpha 255 / 2 =
        // 127. The single source row fills both rows.
        Assert.Equal([255, 0, 0, 127, 0, 0, 255, 255], small.Pixels![..8]);
        Assert.Equal(small.Pixels[..8], small.Pixels[8..]);
    }
}
