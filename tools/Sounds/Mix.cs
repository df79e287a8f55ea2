/*
 * Gathers mono waves into a left and a right channel and a third, mono one that feeds the echo.
 * Notes go in through the first Add; a piece fills one Mix per layer and brings each into the main
 * one with the second Add. Finish comes last and only once, because it writes the echo into the
 * same left and right arrays that it returns.
 */
namespace Tovel.Sounds;

/// <summary>Two channels and what they send into the room. A loop takes what rings past its end to its beginning.</summary>
sealed class Mix(int length, bool loop)
{
    readonly float[] left = new float[length], right = new float[length], send = new float[length];

    public void Add(float[] wave, double at, double gain, double place, double room)
    {
        var start = (int)Math.Round(at * Wave.Rate);
        // Place runs from -1 (left) to 1 (right); the roots keep l² + r² at 2 * gain² wherever the
        // sound stands.
        var l = (float)(gain * Math.Sqrt(1 - place));
        var r = (float)(gain * Math.Sqrt(1 + place));
        for (var i = 0; i < wave.Length; i++)
        {
            var to = start + i;
            // The second remainder serves notes that begin before 0: with length 100, -3 becomes
            // 97.
            if (loop) to = (to % length + length) % length;
            else if (to >= length) break;
            left[to] += wave[i] * l;
            right[to] += wave[i] * r;
            send[to] += (float)(wave[i] * gain * room);
        }
    }

    /// <summary>Adds a layer so that its loudest moment has this level.</summary>
    public void Add(Mix layer, double level)
    {
        // A layer at -20 dB brought to -14 dB gets 10^(6/20), about 2. Send is scaled alike, so
        // the share of echo stays.
        var by = (float)Math.Pow(10, (level - Wave.Loudest([layer.left, layer.right])) / 20);
        for (var i = 0; i < length; i++)
        {
            left[i] += layer.left[i] * by;
            right[i] += layer.right[i] * by;
            send[i] += layer.send[i] * by;
        }
    }

    /// <summary>Adds the room: eight echoes that feed one another, duller each time round.</summary>
    public float[][] Finish()
    {
        int[] steps = [1031, 1193, 1361, 1523, 1697, 1861, 2017, 2203];
        const double fall = 0.9, dull = 0.42;
        var lines = steps.Select(s => new float[s]).ToArray();
        // Spreads a loss of 60 dB, a factor of 10^-3, over fall seconds, whatever the line's
        // length.
        var keeps = steps.Select(s => Math.Pow(10, -3 * s / (fall * Wave.Rate))).ToArray();
        var soft = new double[8];
        var blurs = new[] { new float[229], new float[613] };
        double rumble = 0;
        for (var pass = loop ? -length : 0; pass < length; pass++)      // a loop fills the room first
        {
            var i = (pass + length) % length;
            rumble += (send[i] - rumble) * 0.026;                         // no room below 200 Hz
            var input = send[i] - rumble;
            foreach (var blur in blurs)
            {
                var j = (pass + length) % blur.Length;
                var old = blur[j];
                blur[j] = (float)(input + 0.6 * old);
                input = old - 0.6 * blur[j];
            }
            double sum = 0, l = 0, r = 0;
            for (var n = 0; n < 8; n++)
            {
                var echo = lines[n][(pass + length) % steps[n]];
                soft[n] += (echo - soft[n]) * (1 - dull);
                sum += soft[n];
                if (n % 2 == 0) l += n % 4 == 0 ? echo : -echo;
                else r += n % 4 == 1 ? echo : -echo;
            }
            // Taking sum / 4 from each of eight lines (2 / 8) keeps their total energy, so another
            // number of lines needs another divisor. The sum needs all eight echoes, hence a
            // second loop.
            for (var n = 0; n < 8; n++)
                lines[n][(pass + length) % steps[n]] = (float)(input + keeps[n] * (soft[n] - sum / 4));
            if (pass < 0) continue;
            left[i] += (float)(l * 0.5);
            right[i] += (float)(r * 0.5);
        }
        return [left, right];
    }
}
