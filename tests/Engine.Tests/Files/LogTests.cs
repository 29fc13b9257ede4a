/*
 * Opens the log on a device that refuses each write as if the disk were full, and passes if
 * nothing is thrown; where there is no such device, it checks nothing.
 */
namespace Quorvanel.Engine.Tests;

public class LogTests
{
    [Fact]
    public void AFullDiskDoesNotStopTheGame()
    {
        const string alwaysFull = "/dev/full";
        if (!File.Exists(alwaysFull))
            return;
        Log.OpenFile(alwaysFull);

        Log.Warning("nobody reads this");
    }
}
