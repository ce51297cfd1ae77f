# Makes a woman's call of a man's: a smaller mouth by throat, a higher voice by pitch; moved the same way, hold times as
# long between begin and end, and there bent by so many semitones in the middle and at last.
form Call
    sentence From
    sentence To
    real Throat
    real Pitch
    real Hold
    real Begin
    real End
    real Middle
    real Last
endform

# The same calls each time.
random_initializeWithSeedUnsafelyButPredictably (1)
Read from file: from$
Multiply: 0.5
rate = Get sampling frequency
# Played faster it has the smaller mouth, and below it gets its length back.
Override sampling frequency: rate * throat
length = Get total duration
begin = begin / throat
end = end / throat

manipulation = noprogress To Manipulation: 0.005, 120, 700
was = Extract pitch tier
count = Get number of points
bent = Create PitchTier: "bent", 0, length
for point to count
    selectObject: was
    time = Get time from index: point
    hertz = Get value at index: point
    held = min (1, max (0, (time - begin) / (end - begin)))
    up = if held < 0.35 then middle * held / 0.35 else middle + (last - middle) * (held - 0.35) / 0.65 fi
    selectObject: bent
    Add point: time, hertz * pitch / throat * 2 ^ (up / 12)
endfor
plusObject: manipulation
Replace pitch tier

slower = Create DurationTier: "slower", 0, length
Add point: begin - 0.0001, throat
Add point: begin, throat * hold
Add point: end, throat * hold
Add point: end + 0.0001, throat
plusObject: manipulation
Replace duration tier

selectObject: manipulation
Get resynthesis (overlap-add)
Resample: rate, 50
Save as WAV file: to$
