/*
 * Keeps the readings as whole numbers and writes them to the labels as text. Two endless routines
 * feed the recording time and the signal data, while the camera's movement changes the coordinates
 * and the altitude. When the signal is lost, Malfunction writes random values instead.
 */
namespace Drossen;

/// <summary>What the observer's instruments say.</summary>
public sealed partial class EndingDestruction
{
    private const float INTERVAL = 0.1f;
    /// <summary>
    /// The coordinates count thousandths of an arc second, so one unit of travel makes one arc
    /// second.
    /// </summary>
    private const int COORDS_PER_UNIT = 1000, JITTER = 100;

    internal Label _latitudeText = null!, _longitudeText = null!, _dataRight = null!, _altitudeText = null!, _recordingTimeText = null!;

    internal Color _malfunctionColor;

    /// <summary>Milliseconds, thousandths of an arc second, metres.</summary>
    private int _recordingTime = 128453000, _latitude = 30252000, _longitude = 627026000, _altitude = 4601;
    private readonly int _signalValue = 56654, _responseValue = 98654;
    private Routine? _recording, _data;

    private IEnumerator<Wait> CountRecordingTime()
    {
        while (true)
        {
            // Counts on by 100 before writing, so the first time shown is 35:40:53.100. It adds
            // fixed steps and does not measure the time that has really passed.
            _recordingTime += (int)(INTERVAL * 1000);
            WriteRecordingTime(_recordingTime);
            yield return Wait.Seconds(INTERVAL);
        }
    }

    private IEnumerator<Wait> ReceiveData()
    {
        while (true)
        {
            // Varies around fixed values that are never changed, so the numbers flicker but do not
            // wander off.
            WriteData(_signalValue + Rng.Range(-JITTER, JITTER), _responseValue + Rng.Range(-JITTER, JITTER));
            yield return Wait.Seconds(INTERVAL);
        }
    }

    private void Malfunction()
    {
        foreach (var text in (ReadOnlySpan<Label>)[_latitudeText, _longitudeText, _dataRight, _altitudeText, _recordingTimeText])
            text.Color = _malfunctionColor;
        // The random values go straight to the labels and leave the fields as they were. Only the
        // altitude stays near its true value, within 1000 metres.
        WriteCoords(Rng.Range(30000000, 60000000), Rng.Range(30000000, 60000000));
        WriteData(Rng.Range(100000, 900000), Rng.Range(100000, 900000));
        WriteRecordingTime(Rng.Range(100000000, 900000000));
        WriteAltitude(_altitude + Rng.Range(-1000, 1000));
    }

    private void WriteAltitude(int metres) => _altitudeText.Text = $"ALTITUDE\n{metres}m";
    private void WriteData(int signal, int response) => _dataRight.Text = $"SIGNAL\n{signal}\n\nRESPONSE\n{response}";
    private void WriteRecordingTime(int time) => _recordingTimeText.Text = "RECORDING " + MillisecondsToMilitaryTime(time);
    private void WriteCoords(int latitude, int longitude) =>
        (_latitudeText.Text, _longitudeText.Text) = (NumberToCoords(latitude, latitude: true), NumberToCoords(longitude, latitude: false));

    /// <summary>
    /// Whole division drops what is left over: 30252000 gives 8 degrees, 504 minutes of which 24
    /// remain, and 30252 seconds of which 12 remain, so 8°24'12"N.
    /// </summary>
    internal static string NumberToCoords(int n, bool latitude) => $"{n / 3600000}°{n / 60000 % 60}'{n / 1000 % 60}\"{(latitude ? 'N' : 'E')}";

    /// <summary>Hours go on past a day.</summary>
    internal static string MillisecondsToMilitaryTime(int t) =>
        $"{t / 3600000:00}:{t / 60000 % 60:00}:{t / 1000 % 60:00}.{(t % 1000 == 0 ? "000" : t % 1000)}";
}
