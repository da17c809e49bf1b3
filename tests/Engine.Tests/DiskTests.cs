/*
 * Asks for the free space of a path whose random parent folder doesn't exist, so the answer can't
 * come from the folder itself.
 */
namespace Qel.Engine.Tests;

public class DiskTests
{
    [Fact]
    public void A_folder_that_is_still_to_come_has_the_space_of_its_disk() =>
        Assert.True(Platform.GetFreeSpace(Path.Combine(Path.GetTempPath(), Path.GetRandomFileName(), "Zuv")) > 0);
}
