/*
 * Tests parts that stand alone: list searches, a queue of server requests, the native simulation's
 * log and a single-sound player. Each test brings its own small fake, such as a flag, a list of
 * names or an asset source, and compares what was found, sent, heard or played. The log test calls
 * into the native library, so it needs that library at run time.
 */
using System.Runtime.InteropServices;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Client.Tests;

/// <summary>Finished parts that the game hasn't taken yet.</summary>
public sealed class SpareTests : World
{
    /// <summary>
    /// Must stay in ascending order, as the binary search relies on it.
    /// </summary>
    private static readonly int[] _sorted = [1, 3, 5, 7, 9, 11];

    /// <summary>A binary search counts from where it began; a linear one from the list's start.</summary>
    [Theory]
    [InlineData(0, 6, 11, 5, 5)]
    [InlineData(0, 6, 1, 0, 0)]
    [InlineData(0, 6, 6, -1, -1)]
    [InlineData(0, 2, 5, -1, -1)]
    [InlineData(2, 4, 5, 0, 2)]
    [InlineData(2, 4, 11, 3, -1)]
    [InlineData(2, 4, 3, -1, -1)]
    [InlineData(0, 0, 1, -1, -1)]
    public void A_value_is_found_in_its_part_of_a_list(int start, int count, int value, int binary, int linear)
    {
        // The comparer gets the list's element first and the wanted value second. With start 2 and
        // count 4 the part is 5, 7, 9, 11, so 5 is at 0 for the binary search and at 2 for the
        // linear one.
        Assert.Equal(binary, Search.binarySearchIndex(start, count, _sorted, value, (one, wanted) => one.CompareTo(wanted)));
        Assert.Equal(linear, Search.linearSearchIndex(start, count, _sorted, value, (one, wanted) => one == wanted));
    }

    [Fact]
    public void Draws_wait_for_one_another_and_units_for_nobody()
    {
        var sent = new List<string>();
        var isDrawing = false;
        List<RequestServer> requests =
        [
            Request(RequestServer.Type.DirectDraw, "draw"),
            Request(RequestServer.Type.DirectDraw, "next draw"),
            Request(RequestServer.Type.UnitCreate, "unit"),
        ];
        // The first draw sets the flag while the list is being worked through, so the flag has to
        // be asked anew for each request: "next draw" is held back and "unit" passes.
        RequestServer.SendAll(requests, () => isDrawing);
        // Nothing new is sent: what was sent has left the list, and the draw still waits for the
        // flag.
        RequestServer.SendAll(requests, () => isDrawing);
        Assert.Equal(["draw", "unit"], sent);

        isDrawing = false;
        RequestServer.SendAll(requests, () => isDrawing);
        Assert.Equal(["draw", "unit", "next draw"], sent);
        Assert.Empty(requests);

        RequestServer Request(RequestServer.Type type, string name)
        {
            var request = new RequestServer(type);
            request.Set(() =>
            {
                sent.Add(name);
                // Only a draw raises the flag, and nothing but the test lowers it again.
                isDrawing |= type == RequestServer.Type.DirectDraw;
            });
            return request;
        }
    }

    [Fact]
    public void The_simulation_tells_who_listens_why_it_refuses_its_tables()
    {
        // Pinned, because native code gets bare addresses and the garbage collector mustn't move
        // the arrays meanwhile.
        var work = GC.AllocateArray<byte>(NativePlugin.GetWorkSize(), pinned: true);
        var blob = GC.AllocateArray<int>(2, pinned: true); // of version 0, without tables
        var heard = new List<string?>();
        NativePlugin.SetNativeLogDelegate(log => heard.Add(Marshal.PtrToStringUTF8(log)));
        Offer();
        // The same tables are offered again after the listener has gone, so a single message
        // proves both that it was told and that it was let go.
        NativePlugin.DestroyNativeLogDelegete();
        Offer();
        Assert.Equal(["Master data of version 0 with 0 tables."], heard);

        void Offer() =>
            NativePlugin.SetMaster(Marshal.UnsafeAddrOfPinnedArrayElement(work, 0), Marshal.UnsafeAddrOfPinnedArrayElement(blob, 0));
    }

    /// <summary>Each sound takes the place of the one before, whatever became of that.</summary>
    [Fact]
    public void A_single_sound_can_be_held_and_taken_up_again()
    {
        Assets.Add(new Sounds());
        // Two plays fail: "Bell" before Initialize has named the folder, and "None", which the
        // source doesn't have.
        ExpectLog("is not found", times: 2);
        var player = new EngineAudioPlayer();
        Assert.False(player.Play("Bell").IsValid);
        player.Initialize("Test", "Sounds", parent: null);
        Assert.False(player.Play("None").IsValid);

        var bell = player.Play("Bell");
        Assert.Equal(PlayStatus.Playing, bell.Status);
        bell.Pause();
        Assert.True(bell.IsPaused);
        bell.Resume();
        Assert.Equal((PlayStatus.Playing, false), (bell.Status, bell.IsPaused));
        player.Stop(fade: true, duration: 3);
        Assert.Equal(PlayStatus.Removed, bell.Status);
    }

    private sealed class Sounds : IAssetSource
    {
        /// <summary>
        /// Null means that there is no such asset; the path is the folder given to Initialize, a
        /// slash and the sound's name.
        /// </summary>
        public object? Load(string path) => path == "Sounds/Bell" ? Wave.Silence : null;
    }
}
